import { reaction } from 'mobx'
import { parse } from 'valibot'
import { beforeEach, expect, test, vi } from 'vitest'
import type { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { sendDeedsAgain } from '@/core/net/Outbox'
import { notices } from '@/core/notices'
import { lessonDetail } from '@/core/resources/lessonDetail'
import { observed } from '@/core/screens/ScreenState'
import { UserAccount } from '@/core/user/UserAccount'
import { files } from '@/platform/files'
import { network } from '@/platform/network'
import { adventures } from '../../../backend/lessons/adventures/Adventure'
import { pagesOf } from '../../../backend/lessons/adventures/pages'
import { isAssessableContentType, isFinding, isReading } from '../call/callRules'
import { CardRow } from '../cards/CardRow'
import { namesIn } from '../stages/stageContent'
import { builtInTrialLesson } from '../trial/builtInTrialLesson'
import { AdventureFlow } from './AdventureFlow'
import { adventureAtHand } from './adventureAtHand'

type Child = 'knows all' | 'knows nothing' | 'is silent' | 'looks away'

/** The length of every clip of Jim's film, whatever he says. */
const clipMs = 3000
const film = vi.hoisted(() => ({ isPlayable: true, lacks: [] as string[], played: [] as string[] }))

vi.mock('../call/AdventureVideo', () => ({
  AdventureVideo: {
    open: async (_lesson: number, _part: string, status: StageStatusNotifier) => {
      let clip: ReturnType<typeof setTimeout>
      return {
        videoTimings: new Map(),
        player: { loaded: Promise.resolve(film.isPlayable), pauseVideo: () => clearTimeout(clip) },
        play(name: string) {
          clearTimeout(clip)
          film.played.push(name)
          if (!name) return status.setStatus('ending')
          if (film.lacks.includes(name)) return status.setStatus('FAIL')
          status.setStatus('playing')
          clip = setTimeout(() => status.setStatus('ending'), clipMs)
        },
        dispose: () => clearTimeout(clip),
      }
    },
  },
}))
vi.mock('@/lesson', () => ({ preloadStory: async () => {}, playStory: async () => 0.5 }))
vi.mock('@/media/speech', () => ({
  openMicrophone: () => () => {},
  speechStats: { reset() {}, report: { asrCount: 0 } },
}))
vi.mock('../stages/useQuestion', () => ({ sound() {} }))
vi.mock('../stages/stageContent', async load => ({
  ...(await load<typeof import('../stages/stageContent')>()),
  stageContentOf: async () => ({ word: '', entries: [] }),
}))

/** What the device keeps while the app is killed and started again. */
const kept = new Map<string, Blob>()
vi.spyOn(files, 'find').mockImplementation(async path => kept.get(path) as File | undefined)
vi.spyOn(files, 'write').mockImplementation(async (path, content) => void kept.set(path, content))
vi.spyOn(files, 'remove').mockImplementation(async path => void kept.delete(path))

/** What the server has heard, by idempotency key: the same deed sent twice counts once. */
let scoresByKey: Map<string, { lessongStageId: number; score: number; trueCount: number }>
let isRefused: boolean
let isBroken: boolean
const progress = () => {
  const stuLessonStages = [...scoresByKey.values()].map(({ lessongStageId: stageId, score }) => ({ stageId, score }))
  return { lessonId: 7, stage: stuLessonStages.length, stuLessonStages, addHls: 5, addMagicCount: 0 }
}
vi.stubGlobal('fetch', async (address: string, { headers, body }: { headers: Headers; body?: string }) => {
  if (!network.online) throw new TypeError('Failed to fetch')
  if (isBroken) return new Response('', { status: 500 })
  if (!address.includes('completeAndQuiz')) return Response.json({ status: 0, result: { score: 4 } })
  if (isRefused) return Response.json({ status: 1, errCode: 'COMM_ERR', msg: 'no' })
  scoresByKey.set(headers.get('Idempotency-Key') ?? '', JSON.parse(body ?? ''))
  return Response.json({ status: 0, result: progress() })
})

beforeEach(() => {
  vi.useFakeTimers()
  kept.clear()
  scoresByKey = new Map()
  isRefused = isBroken = false
  film.isPlayable = true
  film.lacks = []
  film.played = []
})

const lessons = [
  builtInTrialLesson,
  {
    ...builtInTrialLesson,
    title: 'Jim has no clip in which he waits',
    lessonStages: builtInTrialLesson.lessonStages.map(stage => ({
      ...stage,
      cfgArrayList: stage.cfgArrayList?.map(page => ({ ...page, defaultVideo: '' })),
    })),
  },
  {
    ...builtInTrialLesson,
    title: 'Of the quiz there are three numberless questions, and no page says that a part is over',
    lessonStages: builtInTrialLesson.lessonStages.map(stage => ({
      ...stage,
      cfgArrayList: stage.cfgArrayList
        ?.filter(({ type }) => type !== 'img' && type !== 'lesson_end' && !isReading(type))
        .map(page => ({ ...page, stage: 0 })),
    })),
  },
  ...adventures.map(adventure =>
    parse(lessonDetail, {
      title: adventure.card.title,
      lessonStages: [1, 2, 3, 4].map(stage => ({
        id: 280 + stage,
        stage,
        stageType: stage,
        cfgArrayList: pagesOf(adventure, stage),
      })),
    }),
  ),
]

/** A child before the stage page sees, taps and says what the views of its pages would tell. */
function play(child: Child, stage: number, lesson = builtInTrialLesson) {
  adventureAtHand.detail = { ...lesson, lessonId: 7, sumStage: 4, stage: scoresByKey.size, stuLesson: progress() }
  Object.assign(adventureAtHand, { lesson: { lessonId: 7 }, giftStonehls: 0 })
  const flow = observed(new AdventureFlow({ stage }))
  const { host } = flow.call
  const seen: number[] = []
  const onQuestion = vi.fn()
  let row: CardRow
  let foundCount = 0

  const act = () => {
    const { shownItem, command } = host
    if (!shownItem) return
    const { page } = shownItem
    if (command === 'end') host.onStageSignal(page, page.type === 'report' ? 'FINAL' : 'END')
    if (command !== 'play') return
    if (isFinding(page.type)) {
      if (foundCount > 0) row.onItemEvent('END', foundCount - 1)
      if (!row.left) row.onItemEvent('CLICK', foundCount++)
    } else if (isAssessableContentType(page.type)) {
      if (child === 'looks away') return
      const isRight = child === 'knows all' || (child === 'is silent' && !isReading(page.type))
      host.onStageSignal(page, isRight ? 'TRUE' : 'FALSE')
    } else if (page.type !== 'lesson_end' || flow.record.nextAllowed) {
      host.onStageSignal(page, 'END')
    }
  }
  flow.listening(
    reaction(
      () => host.commandsGiven,
      () => flow.after(100, act),
    ),
  )
  flow.listening(
    reaction(
      () => host.initsShown,
      () => {
        if (!host.shownItem) return
        foundCount = 0
        row = new CardRow(namesIn(host.shownItem.page.res).length, host.status)
      },
    ),
  )
  flow.listening(
    reaction(
      () => flow.page?.id,
      id => {
        if (id) seen.push(id)
      },
    ),
  )
  flow.listening(
    reaction(
      () => flow.asks,
      asks => {
        if (asks !== 'goOn') return
        onQuestion()
        flow.resumeSavedQuiz()
      },
    ),
  )
  const closed = vi.fn(() => flow.release())
  flow.closePage = closed
  flow.start()
  return { flow, seen, closed, onQuestion }
}

test.each<[child: Child, scores: number[]]>([
  ['knows all', [1, 0.5, 1, 1]],
  ['knows nothing', [1, 0.5, 1, 0]],
  ['is silent', [1, 0.5, 1, 1]],
])('a child that %s comes to the end of every lesson, and sees each page once', async (child, scores) => {
  for (const lesson of lessons) {
    scoresByKey = new Map()
    const { seen, closed } = play(child, 0, lesson)
    await vi.advanceTimersByTimeAsync(20 * 60_000)
    const pages = lesson.lessonStages.flatMap(({ cfgArrayList }) => cfgArrayList ?? [])
    expect({ title: lesson.title, seen }).toEqual({ title: lesson.title, seen: pages.map(({ id }) => id) })
    expect([...scoresByKey.values()].map(({ score }) => score)).toEqual(scores)
    expect(closed).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ giftStonehls: 20 }))
  }
})

test('whoever has not heard what to look for is asked again', async () => {
  const { flow } = play('looks away', 3)
  await vi.advanceTimersByTimeAsync(60_000)
  const question = flow.page?.startVideo
  expect(film.played.filter(clip => clip === question).length).toBeGreaterThan(2)
  flow.release()
})

test('without a film nothing counts, and another try may find it', async () => {
  film.isPlayable = false
  const { flow, closed } = play('knows all', 0)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(scoresByKey.size).toBe(0)
  expect(flow.record.again).toBeDefined()
  film.isPlayable = true
  flow.record.onRetryTap()
  await vi.advanceTimersByTimeAsync(20 * 60_000)
  expect(scoresByKey.size).toBe(4)
  expect(closed).toHaveBeenCalledOnce()
})

test('a film that breaks off before the end of its part is offered again, and nothing begins under that', async () => {
  film.lacks = ['demo_020', 'demo_021', 'demo_change']
  const { flow } = play('knows all', 0)
  await vi.advanceTimersByTimeAsync(20 * 60_000)
  expect(flow.place).toEqual({ part: 0, page: -1 })
  expect(flow.record.again).toBeDefined()
  flow.release()
})

test('a film without the clips in which he waits and answers leaves out no question', async () => {
  film.lacks = ['demowaiting', 'demotesttrue01', 'demotestfalse02', 'demo_049']
  const { seen, closed } = play('knows all', 3)
  await vi.advanceTimersByTimeAsync(20 * 60_000)
  expect(seen).toHaveLength(14)
  expect([...scoresByKey.values()].map(({ trueCount }) => trueCount)).toEqual([9])
  expect(closed).toHaveBeenCalledOnce()
})

test('a part that the server refuses is sent again as it was, however far the child is by then', async () => {
  isRefused = true
  const { flow } = play('knows nothing', 3)
  await vi.advanceTimersByTimeAsync(3 * 60_000)
  isRefused = false
  flow.record.onRetryTap()
  await vi.advanceTimersByTimeAsync(60_000)
  expect([...scoresByKey.values()]).toMatchObject([{ lessongStageId: 280, score: 0 }])
  flow.release()
})

test('without a network the star is there at once, and leads on without the letter', async () => {
  const online = vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  const { flow, closed } = play('knows all', 3)
  await vi.advanceTimersByTimeAsync(3 * 60_000)
  expect(adventureAtHand.progress?.stage).toBe(4)
  expect(scoresByKey.size).toBe(0)
  expect(flow.record.report).toBeUndefined()
  expect(closed).toHaveBeenCalledOnce()
  online.mockReturnValue(true)
  await sendDeedsAgain()
  expect(scoresByKey.size).toBe(1)
})

test('a server that keeps failing takes no star away, and the child hears that its letter comes later', async () => {
  const toast = vi.spyOn(notices, 'toast')
  isBroken = true
  const { flow } = play('knows all', 3)
  await vi.advanceTimersByTimeAsync(3 * 60_000)
  expect(adventureAtHand.progress?.stage).toBe(4)
  expect(flow.record.nextAllowed).toBe(true)
  expect(toast.mock.calls).toEqual([['信晚一点才到，一会儿再来看吧！']])
  isBroken = false
  await sendDeedsAgain()
  expect(scoresByKey.size).toBe(1)
  flow.release()
})

test('where the network goes before the letter comes, the star leads on without it', async () => {
  const online = vi.spyOn(network, 'online', 'get').mockImplementation(() => !scoresByKey.size)
  const { flow, closed } = play('knows all', 3)
  await vi.advanceTimersByTimeAsync(3 * 60_000)
  expect(scoresByKey.size).toBe(1)
  expect(flow.record.report).toBeUndefined()
  expect(closed).toHaveBeenCalledTimes(1)
  online.mockRestore()
})

test('killed at fifty moments, no part is lost or counts twice, and the quiz goes on where it was', async () => {
  let moment = 7
  let wentOn = 0
  for (let kills = 0; kills < 50; kills++) {
    const { flow, onQuestion } = play('knows all', scoresByKey.size % 4)
    moment = (moment * 16807) % 2147483647
    await vi.advanceTimersByTimeAsync(moment % 90_000)
    flow.release()
    wentOn += onQuestion.mock.calls.length
    if (scoresByKey.size < 4) continue
    const parts = [...scoresByKey.values()]
    expect(parts.map(({ lessongStageId }) => lessongStageId)).toEqual([281, 278, 279, 280])
    expect(parts.at(-1)?.trueCount).toBe(9)
    scoresByKey.clear()
  }
  expect(wentOn).toBeGreaterThan(0)
})

test('a sister is not asked whether to go on with a quiz that is not hers', async () => {
  scoresByKey = new Map([281, 278, 279].map(id => [`${id}`, { lessongStageId: id, score: 1, trueCount: 0 }]))
  const questions: number[] = []
  for (const id of [1, 2, 1]) {
    UserAccount.instance.setInfo({ id })
    const { flow, onQuestion } = play('knows all', 3)
    await vi.advanceTimersByTimeAsync(30_000)
    flow.release()
    questions.push(onQuestion.mock.calls.length)
  }
  expect(questions).toEqual([0, 0, 1])
})
