import { PlainPage } from './PageStackView'
import { noSuchPage, pageNotYet, screenAt } from './screenRegister'

/** Stands for all screens which aren't drawn yet. */
export function plannedPage({ path, shows }: { path: string; shows: string }, leave: () => void) {
  const Drawn = screenAt(pageNotYet)
  return () => (Drawn ? <Drawn args={{ path, leave }} /> : <PlainPage title={path} text={shows} leave={leave} />)
}

/** Stands where a location leads nowhere, and says why. */
export function wrongPage(words: string, leave: () => void) {
  const Drawn = screenAt(noSuchPage)
  return () => (Drawn ? <Drawn args={{ words, leave }} /> : <PlainPage title="错误" text={words} leave={leave} />)
}
