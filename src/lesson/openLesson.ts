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
  /** Asks the child whether it wants this lesson, once all files are there. */
  agree?(): Promise<boolean>
}

let opening = false

/**
 * The one way into every lesson. The child gives its name and allows the microphone, and the lesson's first files are
 * loaded. Only one lesson opens at a time, however often the child taps. `isForEverybody` asks for no name. Gives what
 * the lesson page was closed with; nothing where no lesson began.
 */
export async function openLesson(choose: () => Promise<Choice | undefined>, isForEverybody = false): Promise<unknown> {
  if (opening) return undefined
  opening = true
  let choice: Choice | undefined
  try {
    choice = await prepared(choose, isForEverybody)
  } catch (error) {
    // The client has told the child what went wrong.
    if (!(error instanceof ApiError)) throw error
  } finally {
    opening = false
  }
  if (!choice || (choice.agree && !(await choice.agree()))) return undefined
  // The busy sign of the download stays until there is a lesson to see.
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
  // The fonts come first: behind all that the lesson needs they would be late on a slow line, and the stage waits for
  // them.
  void loadStageFonts()
  const isHere = whileHere()
  const choice = await choose()
  // A child that has gone back meanwhile wants no lesson over the next page.
  if (!choice || !isHere()) return undefined
  return (await prepareLessonScript(filesFor(choice.lesson))) && isHere() ? choice : undefined
}
