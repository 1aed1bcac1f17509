import { autorun } from 'mobx'
import type { LearnType } from '@/core/enumerations'
import { mayFail } from '@/core/net/mayFail'
import { notices } from '@/core/notices'
import { pushRouteForResult } from '@/core/routes/mainRouter'
import { prepareLessonScript } from '@/core/script/prepareLessonScript'
import { readLessonScript } from '@/core/script/readLessonScript'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { showFirstDialogueGuide } from '@/ui/guides/firstGuides'
import { fetchQuestionList, testTypeOf } from '../fetchQuestionList'
import { settleLevelTest } from '../levelTest/settleLevelTest'
import type { Play } from '../player/Play'
import { testPointsOf } from '../review/testPoints'
import { type Outcome, outcomeOf, type Way } from './outcome'
import { doneShare, isLastRound, itemsOfRound } from './rounds'
import type { SavePointKeeper } from './SavePointKeeper'
import { type LessonSettlement, settle } from './settle'
import { startTaskReview } from './tasks'

/** The kinds of lessons that are settled. A dictation that belongs to no textbook isn't. */
const settled: readonly LearnType[] = ['dialogue', 'review', 'test', 'correction', 'textbook']

/** How long the child sees that another round comes. */
const roundTipMs = 1000

/** How long everybody cheers at the end of a story, before something else follows. */
const rejoicingMs = 1600

interface LessonPage {
  /** Plays what `play` holds now, from its first item. */
  run(): Promise<void>
  savePoint: SavePointKeeper
}

/**
 * All that follows a play, on the same page: what it has brought, what went wrong and is asked again, another test. Gives
 * what the page closes with: true where the child is a step further, and how much was right in a level test or a story.
 */
export async function endScript(play: Play, { run, savePoint }: LessonPage): Promise<boolean | number> {
  debugLog('endScript :::')
  if (play.lesson.kind === 'levelTest') return settleLevelTest(play)
  if (play.lesson.isStory) return endStory(play, savePoint)
  const isTest = play.lesson.kind === 'test'
  let passed = false
  let settlement: LessonSettlement | undefined
  for (;;) {
    const { kind } = play.lesson
    if (!settled.includes(kind) || (kind === 'textbook' && !play.lesson.unit)) return false
    if (kind === 'dialogue') rejoice(play)
    // A play that is only heard again isn't settled again.
    if (!play.voiceReplay) settlement = await play.stage.clock.during(settle(play, savePoint))
    if (kind === 'textbook') play.exitResultOverride = true
    if (kind === 'dialogue') {
      await showFirstDialogueGuide()
      // The report of a child's very first lesson takes the place of the result.
      if (countEndedPlay() === 0) return true
    }
    const outcome = outcomeNow(play, settlement)
    passed ||= outcome.passed ?? false
    const isFurther = !isTest || passed
    // The lesson is done now, however the child leaves what follows.
    if (outcome.left?.way !== 'notDone') play.exitResultOverride ||= isFurther
    const way = await showLearningResult(play, settlement)
    if (way === 'done') return isFurther
    if (way === 'notDone' || !(await prepare(play, way, settlement))) return isTest && passed
    await run()
  }
}

/** Gives how much of a story's questions was right. */
async function endStory(play: Play, savePoint: SavePointKeeper): Promise<number> {
  rejoice(play)
  await Promise.all([savePoint.forget(), play.stage.clock.wait(rejoicingMs)])
  const { correctQuestion, totalQuestion } = play.counters
  return totalQuestion ? correctQuestion / totalQuestion : 1
}

/** Lets everybody on the stage cheer. */
function rejoice({ stage }: Play): void {
  for (const role of stage.characters.onStage) void role.react('cheer')
}

/** The teacher looks at the list of a lesson that the child has finished before. Gives the same as `endScript`. */
export async function reviewTask(play: Play, page: LessonPage): Promise<boolean | number> {
  if (!(await prepare(play, 'report'))) return false
  await page.run()
  return endScript(play, page)
}

/** Gives how many plays the child had ended before this one; nothing where whoever led here doesn't count them. */
function countEndedPlay(): number | undefined {
  const counter = 'first_dialogue_end'
  const endedBefore = appSettings.getNumber(counter)
  if (endedBefore !== undefined) appSettings.set(counter, endedBefore + 1)
  appSettings.set('max_end', true)
  return endedBefore
}

/** The result as far as it is known: the stars may come while the child looks at it. */
function outcomeNow(play: Play, settlement: LessonSettlement | undefined): Outcome {
  const { lesson, items, counters, dubbing: dubbed } = play
  const { correctQuestion, totalQuestion, roundIndex } = counters
  const { rightPercent, maxRightPercent: best } = settlement?.result ?? {}
  const right = rightPercent ?? (totalQuestion ? correctQuestion / totalQuestion : 0)
  const reviewed = isLastRound(lesson.kind, items, roundIndex) ? 1 : doneShare(items, roundIndex + 1, 0)
  return outcomeOf(lesson.kind, { right, best, dubbed, reviewed })
}

/**
 * Shows the result, and gives where the child wants to go. The device's back leaves as well: a review that isn't over
 * stays so.
 */
function showLearningResult(play: Play, settlement: LessonSettlement | undefined): Promise<Way> {
  return new Promise(resolve => {
    const go = (way: Way) => () => {
      stop()
      play.overlays.show({})
      resolve(way)
    }
    const stop = autorun(() => {
      const { message, left, right, passed } = outcomeNow(play, settlement)
      play.overlays.show({
        result: {
          layout: resultLayout(passed),
          title: message,
          result: settlement?.result,
          isComing: settlement?.isComing,
          leftText: left?.label,
          onLeft: left && go(left.way),
          rightText: right.label,
          onRight: go(right.way),
          onBack: go(left?.way === 'notDone' ? 'notDone' : 'done'),
        },
      })
    })
  })
}

/** Only a test can be passed or failed. */
function resultLayout(passed: boolean | undefined): 'learningResult' | 'testPassed' | 'testFailed' {
  if (passed === undefined) return 'learningResult'
  return passed ? 'testPassed' : 'testFailed'
}

/** Prepares what is played next. False where there is nothing. */
async function prepare(play: Play, way: Way, settlement?: LessonSettlement): Promise<boolean> {
  const { counters, lesson } = play
  switch (way) {
    case 'again':
      counters.reset()
      return true
    case 'replay':
      play.voiceReplay = true
      counters.reset()
      return true
    case 'nextRound':
      return nextReviewRound(play)
    case 'testAgain':
      return loadRound(play, { kind: 'test', courseId: lesson.courseId, pageNo: lesson.pageNo })
    case 'reviewUnit': {
      const { reviewCourseId: courseId, reviewPageNo } = settlement?.result ?? {}
      return courseId ? loadRound(play, { kind: 'review', courseId, pageNo: reviewPageNo ?? 0 }) : false
    }
    default: {
      const next = { kind: 'correction', courseId: lesson.courseId, pageNo: lesson.pageNo } as const
      return (await startTaskReview(play)) && loadRound(play, next)
    }
  }
}

async function nextReviewRound({ stage, ui, counters, lesson, items }: Play): Promise<boolean> {
  counters.roundIndex++
  if (!itemsOfRound(lesson.kind, items, counters.roundIndex).length) {
    notices.toast('获取下一轮复习数据错误!')
    return false
  }
  ui.bottomTips = '开启下一轮复习'
  await stage.clock.wait(roundTipMs)
  ui.bottomTips = ''
  return true
}

interface Next {
  kind: 'test' | 'review' | 'correction'
  courseId: number
  pageNo: number
}

/** Asks for questions until the server answers. Nothing where the child doesn't want to wait any more. */
async function fetchRound({ kind, courseId, pageNo }: Next) {
  for (;;) {
    const reply = await mayFail(fetchQuestionList({ testType: testTypeOf(kind), courseId, pageNo }))
    if (reply) return reply
    if (!(await notices.confirm('题目还没有取到，再试一次吗？'))) return undefined
  }
}

/** Puts other questions in the lesson's place. False where there are none, or the child doesn't want them. */
async function loadRound(play: Play, next: Next): Promise<boolean> {
  const { lesson, counters } = play
  const { kind, courseId, pageNo } = next
  const reply = await fetchRound(next)
  if (!reply) return false
  const script = reply.ok ? reply.result : undefined
  const items = readLessonScript(script)?.items ?? []
  if (!script || !items.length) {
    debugLog(kind === 'correction' ? '获取数据为空 ::::::::' : '获取数据错误 ：：： ')
    const failure = `获取复习数据失败！${testTypeOf(kind)}-${pageNo}-${courseId}`
    notices.toast(kind === 'correction' ? '获取数据为空！' : failure)
    return false
  }
  if (kind === 'correction') {
    const about = { reviewType: 1, courseId, stuCourseId: lesson.stuCourseId, pageNo, ...testPointsOf(script.scripts) }
    if ((await pushRouteForResult('/learn_review', about)) !== true) return false
  }
  if (!(await prepareLessonScript({ script, signal: play.signal }))) return false
  lesson.kind = kind
  lesson.courseId = courseId
  lesson.pageNo = pageNo
  lesson.level = ''
  lesson.name = ''
  lesson.title = ''
  lesson.script = script
  counters.courseId = courseId
  counters.reset()
  play.items = items
  return true
}
