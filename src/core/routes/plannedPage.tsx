import { PlainPage } from './PageStackView'
import { pageNotYet, screenAt } from './screenRegister'

/** The one page that stands for all screens which aren't drawn yet. */
export function plannedPage({ path, shows }: { path: string; shows: string }, leave: () => void) {
  const Drawn = screenAt(pageNotYet)
  return () => (Drawn ? <Drawn args={{ path, leave }} /> : <PlainPage title={path} text={shows} leave={leave} />)
}
