import type { InferInput } from 'valibot'
import { ApiError } from '@/core/net/ApiError'
import { notices } from '@/core/notices'
import { pushRouteForResult, whileHere } from '@/core/routes/mainRouter'
import type { teachPageArguments } from '@/core/routes/routeArguments'
import { preloadScreen } from '@/core/routes/screenRegister'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { prepareLessonScript } from '@/core/script/prepareLessonScript'
import { isReadyToPlay } from '@/core/user/isReadyToPlay'
import { filesFor } from './Lesson'
import { loadStageFonts } from './stage/stageFonts'

interface Choice {
  lesson: InferInput<typeof teachPageArguments>
  /** Asked once all is there: the child may still say no. */
  agree?(): Promise<boolean>
}

let opening = false

/**
 * The one way into every lesson: the child has a name and can be heard, and what it begins with is on the device. One
 * at a time, however often it is tapped. What is for everybody asks no name. Gives what the lesson page was closed with;
 * nothing where no lesson began.
 */
export async function openLesson(choose: () => Promise<Choice | undefined>, isForEverybody = false): Promise<unknown> {
  if (opening) return undefined
  opening = true
  let choice: Choice | undefined
  try {
    choice = await prepared(choose, isForEverybody)
  } catch (error) {
    // The child has been told.
    if (!(error instanceof ApiError)) throw error
  } finally {
    opening = false
  }
  if (!choice || (choice.agree && !(await choice.agree()))) return undefined
  // The sign under which all was fetched stays until there is a lesson to see.
  const arrived = notices.showLoadingOverlay()
  const closed = pushRouteForResult('/teach_page', choice.lesson)
  void untilPagesAreThere().then(arrived)
  return closed
}

async function prepared(
  choose: () => Promise<Choice | undefined>,
  isForEverybody: boolean,
): Promise<Choice | undefined> {
  if (!(await isReadyToPlay({ isForEverybody }))) return undefined
  preloadScreen('/teach_page')
  // Before all that the lesson needs is on its way: on a slow line they would come last, and the stage waits for them.
  void loadStageFonts()
  const isHere = whileHere()
  const choice = await choose()
  // Whoever has gone back meanwhile wants no lesson over the next page.
  if (!choice || !isHere()) return undefined
  return (await prepareLessonScript(filesFor(choice.lesson))) && isHere() ? choice : undefined
}
