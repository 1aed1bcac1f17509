import { EventBoundary, FederatedPointerEvent } from 'pixi.js'
import { array, parse } from 'valibot'
import { beforeEach, expect, test, vi } from 'vitest'
import type { LearnType } from '@/core/enumerations'
import { formApi } from '@/core/net/api'
import { dialogueSoundPath } from '@/core/resources/courseAssets'
import { readLessonScript, readScriptItems } from '@/core/script/readLessonScript'
import { ScriptAssets } from '@/core/script/ScriptAssets'
import type { ScriptItem } from '@/core/script/scriptItems'
import { UserAccount } from '@/core/user/UserAccount'
import { Play } from '@/lesson/player/Play'
import { playItem } from '@/lesson/player/playItem'
import { setScene } from '@/lesson/player/setScene'
import { LessonStage } from '@/lesson/stage'
import { LessonCharacters } from '@/lesson/stage/LessonCharacters'
import { drawNothing } from '@/lesson/testing/drawNothing'
import { lessonOf } from '@/lesson/testing/lessonOf'
import { moduleScript } from '@/lesson/unitModule/moduleScript'
import { unitContent } from '@/lesson/unitModule/unitContent'
import type { VoiceOptions } from '@/media/sound/GameAudioPlayer'
import type { Reading } from '@/media/speech'
import { collectLessonScripts, readRound } from '@/words'
import { roleTable } from '../../design/skeletons/figures/roles'
import { levels, textbooks, wordsOf } from '../content'
import { trialCourse } from '../content/trialCourse'
import { newAccount } from '../model/account'
import { cards } from '../model/catalogue'
import { type Module, pathOf } from '../model/textbooks'
import { recipeFor } from '../resources/recipes'
import { words } from '../routes/words'
import type { Services } from '../services'
import { randomFrom } from '../testing/randomFrom'
import { givenRound } from '../words/rounds'
import { levelTest, levelTestItem } from './levelTest'
import { lessonScript } from './script'

const spoken = vi.hoisted((): string[] => {
  // The drawing library asks which browser it is in as soon as it is loaded.
  vi.stubGlobal('navigator', { userAgent: '' })
  return []
})
/** What the child in the test does while it hears something. */
const listener = vi.hoisted(() => ({ hear: () => {} }))
const opened = vi.hoisted((): string[] => [])
const readings = vi.hoisted(() => ({ count: 0, firstPasses: true, silent: false }))
vi.mock('@/media/sound/GameAudioPlayer', () => ({
  GameAudioPlayer: class {
    playSfx() {}
    stopAll() {}
    dispose() {}
    async playSingleAudio(path: string, { follow }: VoiceOptions = {}) {
      follow?.(0)
      spoken.push(path)
      listener.hear()
    }
  },
}))
vi.mock('@/media/speech', () => ({
  piecesIn: (text: string) => [text],
  startSpeechEvaluation: async (): Promise<Reading> => {
    if (readings.silent) return { score: 0, passed: false, reason: 'silent', words: [], voicePath: '', result: '' }
    // Unless the first reading passes, the second one does.
    const passed = readings.firstPasses || readings.count % 2 === 1
    readings.count++
    return { score: passed ? 9 : 2, passed, words: [], voicePath: '', result: '' }
  },
  uploadAssessmentRecording: async () => {},
  saveRecordingCopy: async () => 'the own voice',
}))
vi.mock('@/core/routes/mainRouter', async original => ({
  ...(await original<object>()),
  pushRouteByName: async (page: string) => void opened.push(page),
}))
/** What the photo of the child's paper shows: nothing, or each word as it is spelt. */
const written = vi.hoisted((): string[] => [])
vi.mock('@/lesson/dictation/photographPaper', () => ({
  photographPaper: async () => ({ photo: { close() {} }, words: written.map(word => ({ word, vertices: [] })) }),
}))
vi.mock('@/ui/guides/firstGuides', () => ({ showFirstAssessGuide: async () => {} }))

beforeEach(() => {
  spoken.length = 0
  drawNothing()
  UserAccount.instance.setInfo({ id: 1, stuInfo: { name: 'Lily' } })
})

const tap = new FederatedPointerEvent(new EventBoundary())

const lessons = [...cards.flatMap(({ course }) => course ?? []), trialCourse]

test('a lesson that was left goes on at any item, with nothing left out', async () => {
  for (const [index, course] of lessons.entries()) {
    const items = readLessonScript(lessonScript(course))?.items ?? []
    const from = 1 + ((index * 7) % (items.length - 1))
    const { counters } = await play(items, { from })
    const rest = items.slice(from).filter(({ type }) => type === 'select' || type === 'assess')
    expect(counters.totalQuestion).toBe(rest.length)
  }
})

interface Playing {
  from: number
  firstRight: boolean
  /** True where the child never speaks. */
  silent: boolean
  kind: LearnType
  dubbing: boolean
  /** True where the child taps whatever is being said. */
  impatient: boolean
}

/** Plays a lesson as fast as it goes. The child taps the right card at once, or a wrong one first. */
async function play(
  items: ScriptItem[],
  { from = 0, firstRight = true, silent = false, kind = 'dialogue', dubbing, impatient }: Partial<Playing> = {},
): Promise<Play> {
  const stage = new LessonStage()
  const lesson = lessonOf({ learnType: kind, courseLevel: 'starters', courseFileID: '1.1' })
  const { signal } = new AbortController()
  const play = new Play(stage, lesson, playItem, () => {}, signal)
  play.dubbing = dubbing ?? false
  listener.hear = () => {
    if (impatient) stage.bubbles.bubbles.at(-1)?.emit('pointertap', tap)
  }
  Object.assign(readings, { count: 0, firstPasses: firstRight, silent })
  let ended = false
  const scene = from ? setScene(play, items, from) : Promise.resolve()
  void scene
    .then(() => play.runScriptList(items, from))
    .then(() => {
      ended = true
    })
  const tried = new Set<unknown>()
  for (let steps = 0; !ended; steps++) {
    if (steps > 20_000)
      throw new Error(`The lesson hangs at ${JSON.stringify(play.running?.items[play.running.position])}`)
    stage.clock.advance(3000)
    await new Promise(setImmediate)
    const { selectView, ui } = play
    if (selectView?.optionTapOpen) {
      const right = firstRight || tried.has(selectView)
      tried.add(selectView)
      const chosen = selectView.options.find(({ index }) => (index === 0) === right) ?? selectView.options[0]
      if (chosen) selectView.onOptionTapped(chosen)
    }
    ui.buttons?.answer(silent ? 'exit' : 'next')
    if (play.dictation?.checked) play.dictation.finish()
  }
  stage.dispose()
  return play
}

test.each([true, false])(
  'every course is played to its end, with every line and question (right at once: %s)',
  async firstRight => {
    for (const course of lessons) {
      spoken.length = opened.length = 0
      const items = readLessonScript(lessonScript(course))?.items ?? []
      const { counters } = await play(items, { firstRight })
      const said = items.flatMap(item =>
        item.type === 'dialogue' && item.text ? dialogueSoundPath(item.character ?? '', item.text) : [],
      )
      expect(spoken).toEqual(expect.arrayContaining(said.filter(path => !path.includes('lily'))))
      const asked = items.filter(({ type }) => type === 'select' || type === 'assess').length
      expect(counters.totalQuestion).toBe(asked)
      expect(counters.correctQuestion).toBe(firstRight ? asked : 0)
      // The last lesson of a unit leads to a game.
      expect(opened).toEqual(course.number % 3 ? [] : ['/whackAMole_page'])
    }
  },
)

test('whoever taps what is said has heard enough of it, but not of a textbook', async () => {
  const line = { type: 'dialogue' as const, character: 'moq', text: 'Hello, <player>! Come on!' }
  await play([line, line], { impatient: true })
  expect(spoken).toHaveLength(2)
  await play([line], { impatient: true, kind: 'textbook' })
  expect(spoken).toHaveLength(5)
})

test('whoever the child speaks for says it with the voice of the child', async () => {
  const moq = {
    onStage: true,
    setActionState() {},
    speak: async () => void spoken.push('speaks'),
    endSpeaking: async () => {},
  }
  // biome-ignore lint/suspicious/noExplicitAny: of a figure only what it says is looked at
  const found = vi.spyOn(LessonCharacters.prototype, 'get').mockResolvedValue(moq as any)
  await play([{ type: 'dialogue', character: 'moq', text: 'Hello!' }], { kind: 'textbook', dubbing: true })
  found.mockRestore()
  expect(spoken).toEqual(['speaks', dialogueSoundPath('moq', 'Hello!'), 'speaks', 'the own voice'])
})

test.each([
  ['dialogue', 1],
  ['test', 0],
] as const)('in a %s, a weak reading is explained %i times', async (kind, times) => {
  const answer_analysis = { type: 'dialogue' as const, character: 'moq', text: 'It is a cat.' }
  const items = [
    { type: 'assess' as const, character: 'moq', assess_text: 'cat', skill_type: 'Speaking', answer_analysis },
  ]
  const { counters } = await play(items, { kind, firstRight: false })
  expect(spoken).toHaveLength(times)
  expect(counters.totalQuestion).toBe(1)
  expect(counters.correctQuestion).toBe(0)
})

test('a child that says nothing comes to the end of the trial lesson as well', async () => {
  const { counters } = await play(readLessonScript(lessonScript(trialCourse))?.items ?? [], { silent: true })
  expect(counters).toMatchObject({ correctQuestion: 3, totalQuestion: 6 })
})

test('a test of each level counts every answer for its skill, also those about a story', async () => {
  for (const { id, band } of levels) {
    const scale = band === 'enlighten' ? 'enlighten' : 'advanced'
    const { counters } = await play(readScriptItems(levelTest(id, scale).map(levelTestItem)), { kind: 'levelTest' })
    const read = scale === 'advanced' ? { readingRightCount: 4, writingRightCount: 3, comprRightCount: 3 } : {}
    expect(counters.skillCounters).toMatchObject({ listeningRightCount: 5, speakingRightCount: 5, ...read })
    expect(counters.correctQuestion).toBe(scale === 'advanced' ? 20 : 10)
  }
})

const units = textbooks.flatMap(book => book.units.map(unit => ({ book, unit })))
const child = newAccount(1, 0, {})

/** A lesson's script as the app makes it of the server's answer. */
async function scriptOf(module: Module, contents: unknown[]): Promise<unknown> {
  const post = vi.spyOn(formApi, 'post').mockImplementation(async (path, ids) => {
    const endpoint = Object.entries(words).find(([address]) => address.endsWith(path))?.[1]
    // biome-ignore lint/suspicious/noExplicitAny: of all that a request has only its body is read
    const request = { body: ids } as any
    const result = endpoint?.answer({ child, fields: {}, services: {} as Services, request })
    // biome-ignore lint/suspicious/noExplicitAny: the reply has whatever shape was asked for
    return { ok: true, result } as any
  })
  const script = await moduleScript(module, parse(array(unitContent), contents))
  post.mockRestore()
  return script
}

test.each([true, false])(
  'every module of every textbook unit is there and comes to its end (right at once: %s)',
  async firstRight => {
    expect(units).toHaveLength(88)
    const lacking = new Set<string>()
    const roles = (address: unknown) => `${address}`.endsWith('roles.json')
    vi.stubGlobal('fetch', async (address: unknown) =>
      roles(address) ? Response.json(roleTable()) : new Response(null, { status: 404 }),
    )
    for (const found of units) {
      const { moduleList } = pathOf(child, found)
      expect(moduleList).toHaveLength(found.book.grade < 3 ? 5 : 6)
      const needed = new ScriptAssets({ level: '', name: '', speaker: 'moq' })
      for (const { module, scripts } of moduleList) {
        if (module === 'WORD_GAME') {
          const stages = givenRound(child, found.unit)
          expect(stages.map(({ type }) => type)).toEqual(['flow', 'challenge', 'challenge'])
          await needed.collect(collectLessonScripts(readRound({ stages }).stages))
          continue
        }
        const script = await scriptOf(module, scripts)
        const items = readLessonScript(script)?.items ?? []
        expect(items.length).toBeGreaterThan(0)
        await needed.collect(items)
        written.splice(0, written.length, ...(firstRight ? wordsOf(found.unit).flatMap(({ en }) => en.split(' ')) : []))
        const { counters } = await play(items, {
          firstRight,
          kind: 'textbook',
          dubbing: module === 'SCENARIO_DIALOGUE',
        })
        expect(counters.totalQuestion).toBeGreaterThan(0)
        if (firstRight) expect(counters.correctQuestion).toBe(counters.totalQuestion)
      }
      for (const address of needed.assets.values()) if (!recipeFor(address)) lacking.add(address)
    }
    expect([...lacking]).toEqual([])
  },
)

const odd = [undefined, null, '', -1, 'nobody', [], {}, true]

/** A copy of a value in which one part in a hundred is lost, or of another type. */
function damaged(value: unknown, chance: () => number): unknown {
  if (chance() < 0.01) return odd[Math.floor(chance() * odd.length)]
  if (Array.isArray(value)) return value.map(inner => damaged(inner, chance))
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, damaged(inner, chance)]))
}

test('a damaged lesson still comes to its end', async () => {
  const chance = randomFrom(1)
  for (let round = 0; round < 200; round++) {
    const course = lessons[Math.floor(chance() * lessons.length)]
    if (course) await play(readLessonScript(damaged(lessonScript(course), chance))?.items ?? [])
  }
})
