import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { readLessonScript } from '@/core/script/readLessonScript'
import { courseItem } from '@/core/study/courseItem'
import { LessonCounters } from '@/lesson/player/LessonCounters'
import type { Play } from '@/lesson/player/Play'
import { lessonOf } from '@/lesson/testing/lessonOf'
import { learningResult } from '@/ui/results/learningResult'
import { cards } from '../model/catalogue'
import { startBackend } from '../testing/startBackend'
import { lessonScript } from './script'

vi.mock('@/media/speech', () => ({ speechStats: { report: {} } }))

const [hello] = cards
const items = readLessonScript(lessonScript(hello!.course!))?.items ?? []
const { fetch } = globalThis
const never = new Promise<never>(() => {})

let backend: Awaited<ReturnType<typeof startBackend>>
beforeAll(async () => {
  backend = await startBackend()
})
afterAll(() => {
  vi.unstubAllGlobals()
  backend.stop()
})

async function signIn(phone: string, state?: 'new') {
  const headers = { 'Content-Type': 'application/json' }
  const reply = await fetch(`${backend.address}/dev/session`, {
    method: 'POST',
    headers,
    body: JSON.stringify({ phone, state }),
  })
  return (await reply.json()).result
}

/** A tablet: its files outlive the app. */
class Tablet {
  private readonly files = new Map<string, Blob>()

  private isNew = true
  private life = { goesOn: false }

  constructor(private readonly phone: string) {}

  /** Ends the app: whatever it still wanted to write or send is lost. */
  kill(): void {
    this.life.goesOn = false
  }

  async keeps(text: string): Promise<void> {
    const { life } = this
    for (;;) {
      await new Promise(setImmediate)
      for (const file of this.files.values()) if ((await file.text()).includes(text)) return
      if (!life.goesOn) return never
    }
  }

  async start() {
    vi.resetModules()
    const life = { goesOn: true }
    this.life = life
    vi.stubGlobal('fetch', (...asked: Parameters<typeof fetch>) => (life.goesOn ? fetch(...asked) : never))
    const { files } = await import('@/platform/files')
    const kept = this.files
    vi.spyOn(files, 'find').mockImplementation(async path => kept.get(path) as File | undefined)
    vi.spyOn(files, 'write').mockImplementation((path, file) =>
      life.goesOn ? later(() => void kept.set(path, file)) : never,
    )
    vi.spyOn(files, 'remove').mockImplementation(path => (life.goesOn ? later(() => void kept.delete(path)) : never))

    const { buildSettings } = await import('@/core/buildSettings')
    const { serverConfig } = await import('@/core/startup/serverConfig')
    buildSettings.apiBaseAddress = serverConfig.formApiBaseAddress = backend.address
    const child = await signIn(this.phone, this.isNew ? 'new' : undefined)
    this.isNew = false
    ;(await import('@/core/user/UserAccount')).UserAccount.instance.setInfo(child)
    ;(await import('@/core/startup/AppState')).AppState.instance.accessToken = child.accessToken
    const { formApi } = await import('@/core/net/api')
    const { SavePointKeeper } = await import('@/lesson/settlement/SavePointKeeper')
    const { goOnFrom } = await import('@/lesson/settlement/goOnFrom')
    const { settle } = await import('@/lesson/settlement/settle')
    const { sendWhatWasLearnt } = await import('@/visitors/sendWhatWasLearnt')
    return { formApi, SavePointKeeper, goOnFrom, settle, sendWhatWasLearnt }
  }
}

async function later(act: () => void): Promise<void> {
  await new Promise(setImmediate)
  act()
}

async function turns(count: number): Promise<void> {
  for (let turn = 0; turn < count; turn++) await new Promise(setImmediate)
}

type App = Awaited<ReturnType<Tablet['start']>>

/** What the server knows of the child. */
async function standing({ formApi }: App) {
  const asked = { courseId: hello!.id }
  const card = await formApi.get('/v1/stuLesson2/courseInfo', asked, { result: courseItem })
  const weak = await formApi.get('/v1/question/weakPoints', asked)
  const place = await formApi.get('/v1/userCourse/getProgressJson', asked)
  // The course for developers: its settlement tells the experience, and changes nothing.
  const options = { result: learningResult }
  const { result } = await formApi.postQuiet('/v1/userCourse/settleCourseV2', { courseId: 10010 }, options)
  const { stageStar, studiedStage } = card!.result!
  return { stageStar, studiedStage, weak: weak?.result, place: place?.result, experience: result?.currentUserExp }
}

/** Learns from where the lesson was left up to its settlement; some questions are answered wrong, the same ones each time. */
async function learn(tablet: Tablet, app: App, begun: (item: number) => void): Promise<void> {
  const lesson = lessonOf({ learnType: 'dialogue', courseID: hello!.id, courseLevel: 'enlighten', courseFileID: '1.1' })
  const counters = new LessonCounters(hello!.id)
  const play = { lesson, counters, items, taskMode: 'nul', currentRound: { items, position: 0 } } as unknown as Play
  const savePoint = new app.SavePointKeeper(play)
  const from = app.goOnFrom(play, await savePoint.find()) ?? 0
  for (let position = from; position < items.length; position++) {
    play.currentRound = { items, position }
    begun(position)
    savePoint.saveProgress()
    // An item lasts some seconds, and saving the place in the lesson only a moment.
    await tablet.keeps(`"index":${position},`)
    const item = items[position]
    if (item?.type === 'select' || item?.type === 'assess')
      counters.recordSkillAnswers(['Reading'], position % 4 !== 3, item.test_point)
  }
  await app.settle(play, savePoint)
}

test('killed at fifty moments, a lesson goes on at the item that was open, and brings what it would have brought', async () => {
  const quiet = new Tablet('13700000000')
  const undisturbed = await quiet.start()
  await learn(quiet, undisturbed, () => {})
  const expected = await standing(undisturbed)
  expect(expected).toMatchObject({ studiedStage: 2, experience: 20 })

  let kills = 0
  for (let child = 1; kills < 50; child++) {
    const tablet = new Tablet(`1370000${1000 + child}`)
    let open = 0
    for (let life = 0; ; life++) {
      const app = await tablet.start()
      await app.sendWhatWasLearnt()
      if ((await standing(app)).studiedStage === 2) break
      let first: number | undefined
      const lesson = learn(tablet, app, item => {
        first ??= item
        open = item
      })
      // Each life ends a little later than the one before; the last ones end in the settlement. Steps count, however quick.
      const end = turns(25 * life + ((kills * 13) % 40))
      const before = open
      const over = await Promise.race([lesson.then(() => true), end])
      if (life && first !== undefined) expect(before - first).toBeLessThanOrEqual(1)
      if (over) break
      tablet.kill()
      kills++
    }
    const app = await tablet.start()
    await app.sendWhatWasLearnt()
    expect(await standing(app)).toEqual(expected)
  }
}, 120_000)
