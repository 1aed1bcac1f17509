import { ApiError } from '@/core/net/ApiError'
import { notices } from '@/core/notices'
import { pushRouteForResult, whileHere } from '@/core/routes/mainRouter'
import { preloadScreen } from '@/core/routes/screenRegister'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { judgedApart } from '@/core/study/judgedApart'
import { isReadyToPlay } from '@/core/user/isReadyToPlay'
import { lessonState } from './lessonState'
import { type LessonToPrepare, prepareLessonScript } from './preparation/prepareLessonScript'

interface Choice {
  lesson: LessonToPrepare
  /** The argument of the lesson page. */
  page: Record<string, unknown>
  /** Asked once all is there: the child may still say no. */
  agree?(): Promise<boolean>
}

let opening = false

/**
 * The one way into every lesson: the child has a name and can be heard, and whatever the lesson needs is on the device. One
 * at a time, however often it is tapped. What is for everybody asks no name. Gives what the lesson page was closed with;
 * nothing where no lesson began.
 */
export async function openLesson(choose: () => Promise<Choice | undefined>, isForEverybody = false): Promise<unknown> {
  return opening ? undefined : judgedApart(() => open(choose, isForEverybody))
}

async function open(choose: () => Promise<Choice | undefined>, isForEverybody: boolean): Promise<unknown> {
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
  const closed = pushRouteForResult('/teach_page', choice.page)
  void untilPagesAreThere().then(arrived)
  return closed
}

async function prepared(
  choose: () => Promise<Choice | undefined>,
  isForEverybody: boolean,
): Promise<Choice | undefined> {
  if (!(await isReadyToPlay({ isForEverybody }))) return undefined
  preloadScreen('/teach_page')
  // Nothing of the last lesson may hold in this one.
  Object.assign(lessonState, { script: {}, pendingTasks: [], taskMode: 'nul', unitStep: undefined, isStory: false })
  const isHere = whileHere()
  const choice = await choose()
  // Whoever has gone back meanwhile wants no lesson over the next page.
  return choice && isHere() && (await prepareLessonScript(choice.lesson)) && isHere() ? choice : undefined
}
