import { addressOnHost } from '@/core/startup/serverConfig'
import { childState } from '@/core/user/childState'
import { openActivitiesCenter } from '@/pages'
import { debugLog } from '@/platform/log'
import type { Rest } from './Rest'
import { canBeDrawn, Poster, showVisitor } from './showVisitor'
import { fetchActivityPopups } from './visitorsApi'

class Greetings {
  activityPopupShown = false
}
const greetings = childState(Greetings)

/** Shows the greeting of the day, such as for a festival, once while the app runs. */
export async function showGreetings(rest: Rest): Promise<void> {
  if (greetings.activityPopupShown) return
  const listed = (await fetchActivityPopups())?.result ?? []
  for (const { imgUri, linkUri } of listed) {
    const picture = addressOnHost(imgUri)
    if (!(await canBeDrawn(picture))) continue
    const page = linkUri.replace(/^\//, '')
    const greet = () =>
      showVisitor(rest, answer => {
        greetings.activityPopupShown = true
        debugLog(`popup event === ${JSON.stringify(listed)}`)
        return <Poster picture={picture} answer={answer} button="去看看" onPicture={() => answer('accepted')} />
      })
    // The greeting comes back after the page that it opens, until the child closes it.
    while ((await greet()) && page) await openActivitiesCenter(page)
  }
}
