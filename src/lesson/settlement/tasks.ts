import { mayFail } from '@/core/net/mayFail'
import { formOutbox } from '@/core/net/Outbox'
import { notices } from '@/core/notices'
import { scenePath } from '@/core/resources/courseAssets'
import { loadLessonConfig } from '@/core/script/lessonConfig'
import { readScriptItems } from '@/core/script/readLessonScript'
import { fetchWeakPoints } from '@/core/study/studyApi'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import type { Play } from '../player/Play'
import type { TaskDialog } from './LessonOverlays'
import { buildTaskBoard, type LessonTaskBoard, markLearnt, reportItems } from './LessonTaskBoard'
import { answersPath } from './settle'
import { waitAtMost } from './waitAtMost'

const teacher = 'davodi'
const noWeakPoints = '获取薄弱知识点失败，请稍后重试！'
/** The width of the teacher's list with its margins, in design pixels. */
const listWidth = 830
const dialogs: readonly TaskDialog[] = [
  'task_dialog',
  'vocab_dialog',
  'sentence_dialog',
  'tasklist_dialog',
  'launch_dialog',
]

/** The teacher shows what the lesson is about, and asks about earlier ones. Done when the child wants to go. */
export async function runTaskFlow(play: Play): Promise<void> {
  const { ui, lesson } = play
  const config = await loadLessonConfig(lesson)
  const board = buildTaskBoard(config, lesson.level, lesson.name)
  // Without a task, the step is done at once, and no teacher comes.
  if (!dialogs.some(dialog => config[dialog]?.scripts.length)) return updateCourseStatus(play, 'PREVIEW_DONE')
  play.taskMode = 'taskPosting'
  for (const dialog of dialogs) {
    const scripts = config[dialog]?.scripts
    if (!scripts?.length) continue
    await bringTeacher(play)
    // Before the child goes, the teacher stands alone.
    show(play, dialog === 'launch_dialog' ? {} : { dialog, board })
    await play.runScriptList(scripts)
    if (dialog !== 'tasklist_dialog') continue
    const questions = readScriptItems(lesson.warmUp)
    if (!questions.length) continue
    show(play, {})
    await play.runScriptList(questions)
  }
  debugLog('任务发布完成 ::::')
  updateCourseStatus(play, 'PREVIEW_DONE')
  await ui.choose({ next: 'Go' })
  await leaveTeacher(play)
}

/** The teacher ticks the list. Gives whether the child wants to go over what went wrong. */
export async function startTaskReview(play: Play): Promise<boolean> {
  const { ui, lesson, counters } = play
  play.taskMode = 'taskReview'
  await bringTeacher(play)
  const [config, weakPoints] = await Promise.all([loadLessonConfig(lesson), loadWeakPoints(play)])
  // Without a network, the teacher goes by the answers of this lesson.
  const weak = weakPoints ?? counters.weakPoints
  if (!weak) {
    notices.toast(noWeakPoints)
    await leaveTeacher(play)
    return false
  }
  const report = config[weak.length ? 'missing_report' : 'sucess_report']?.scripts ?? []
  show(play, { board: markLearnt(buildTaskBoard(config, lesson.level, lesson.name), weak) })
  await play.runScriptList(reportItems(report, weak))
  const toRepeat = weak.length ? (weakPoints ?? (await findAgain(play))) : []
  // The step isn't done: another time all that went wrong is asked again.
  if (!toRepeat) {
    await leaveTeacher(play)
    return false
  }
  updateCourseStatus(play, 'REVIEW_DONE')
  const goesOn = toRepeat.length > 0
  const chosen = await ui.choose(goesOn ? { exit: '退出', next: '继续' } : { next: '完成' })
  await leaveTeacher(play)
  return goesOn && chosen === 'next'
}

/** Asks the server what went wrong, as often as the child wants to try. Nothing where it has had enough of that. */
async function findAgain(play: Play): Promise<string[] | undefined> {
  for (;;) {
    const known = await loadWeakPoints(play)
    if (known) return known
    notices.toast(noWeakPoints)
    if ((await play.ui.choose({ exit: '退出', next: '重试' })) === 'exit') return undefined
  }
}

/** Shows a board. The list of all tasks hangs on the right; everything else stands below what the teacher says. */
function show({ overlays, stage }: Play, { dialog, board }: { dialog?: TaskDialog; board?: LessonTaskBoard }): void {
  overlays.show({ dialog, board })
  stage.coveredRight = board && (dialog ?? 'tasklist_dialog') === 'tasklist_dialog' ? listWidth : 0
}

function updateCourseStatus(play: Play, courseStatus: 'PREVIEW_DONE' | 'REVIEW_DONE'): void {
  play.exitResultOverride = true
  const { courseId } = play.lesson
  void formOutbox.keep({ path: '/v1/userCourse/updateCourseStatus', body: { courseId, courseStatus }, insists: true })
}

async function bringTeacher(play: Play): Promise<void> {
  play.ui.pauseVisible = false
  play.ui.progressKind = undefined
  await callTeacher(play)
}

/** Brings the teacher near, in the place where the lesson begins. */
export async function callTeacher({ stage, items }: Play): Promise<void> {
  stage.bubbles.removeAllItems()
  if (stage.camera.focusActive && stage.characters.isRoleOnStage(teacher)) return
  stage.characters.dismissAllRoles()
  const [scene] = items
  if (scene?.type === 'scene') await stage.setBackground(scenePath(scene.name))
  await stage.characters.putRoleOnStage(teacher, 0)
  const role = stage.characters.find(teacher)
  if (role) await stage.camera.focusOnCharacter(role)
}

async function leaveTeacher(play: Play): Promise<void> {
  const { stage } = play
  play.taskMode = 'nul'
  show(play, {})
  stage.bubbles.removeAllItems()
  stage.characters.clearCharacterStates()
  stage.characters.dismissAllRoles()
  await stage.camera.resetStageView()
}

/** What the child got wrong, from the server. Nothing where it can't be had, or the child has had enough of waiting. */
async function loadWeakPoints({ lesson: { courseId, pageNo } }: Play): Promise<string[] | undefined> {
  if (!network.online) return undefined
  // Before the server has heard the answers, it knows of nothing that went wrong.
  if (await formOutbox.holds(answersPath)) await waitAtMost(formOutbox.sendAgain())
  if (await formOutbox.holds(answersPath)) return undefined
  // A failure is silent here: the caller tells the child.
  return mayFail(fetchWeakPoints({ courseId, pageNo }, { offline: 'giveUp', cache: 'refresh', onError: () => true }))
}
