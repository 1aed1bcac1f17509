import { type ReactElement, useEffect } from 'react'
import { notices } from '../notices'
import { PlainPage } from './PlainPage'
import { noSuchPage, pageNotYet, screenAt } from './screenRegister'

/** The page for all screens that aren't drawn yet. */
export function plannedPage({ path, shows }: { path: string; shows: string }, leave: () => void) {
  const plain = <PlainPage title={path} text={shows} leave={leave} />
  return () => <StandIn screen={pageNotYet} args={{ path, leave }} plain={plain} />
}

/** The page for a location that leads nowhere, which says why. */
export function routeErrorPage(words: string, leave: () => void) {
  const plain = <PlainPage title="错误" text={words} leave={leave} />
  return () => <StandIn screen={noSuchPage} args={{ words, leave }} plain={plain} />
}

function StandIn({ screen, args, plain }: { screen: string; args: object; plain: ReactElement }) {
  const Drawn = screenAt(screen)
  // Clouds may have led here, and the page that would have opened them didn't come.
  useEffect(() => void notices.playCloudOutTransition(), [])
  return Drawn ? <Drawn args={args} /> : plain
}
