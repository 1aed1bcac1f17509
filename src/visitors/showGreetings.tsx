import { safeParse } from 'valibot'
import { addressOnHost } from '@/core/startup/serverConfig'
import { childState } from '@/core/user/childState'
import { openActivitiesCenter } from '@/pages'
import { debugLog } from '@/platform/log'
import type { Rest } from './Rest'
import { canBeDrawn, Poster, showVisitor } from './showVisitor'
import { fetchActivityPopups, greeting } from './visitorsApi'

class Greetings {
  wereShown = false
}
const greetings = childState(Greetings)

/** Shows what the day brings, such as a festival, once while the app runs. */
export async function showGreetings(rest: Rest): Promise<void> {
  if (greetings.wereShown) return
  const listed = (await fetchActivityPopups())?.result ?? []
  for (const one of listed) {
    const { success, output } = safeParse(greeting, one)
    if (!success) continue
    const picture = addressOnHost(output.imgUri)
    if (!(await canBeDrawn(picture))) continue
    const page = output.linkUri?.replace(/^\//, '')
    const greet = () =>
      showVisitor(rest, answer => {
        greetings.wereShown = true
        debugLog(`popup event === ${JSON.stringify(listed)}`)
        return <Poster {...{ picture, answer }} button="去看看" onPicture={() => answer('accepted')} />
      })
    // The greeting comes again after the page to which it leads, until its cross is tapped.
    while ((await greet()) && page) await openActivitiesCenter(page)
  }
}
