import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { isObject } from '../net/parseJson'
import { notices, runWithLoadingOverlay } from '../notices'
import {
  type BatchOptions,
  type CourseAssets,
  cacheCourseAssets,
  courseCoverPath,
  logResourceLoadTime,
  scenePath,
} from '../resources/courseAssets'
import { ResourceCache } from '../resources/ResourceCache'
import { UserAccount } from '../user/UserAccount'
import { fetchPersonalVoices } from './fetchPersonalVoices'
import { type LessonConfig, loadLessonConfig } from './lessonConfig'
import { lessonWordsPath } from './lessonWords'
import { lineTimesPath, loadLineTimes } from './lineTimes'
import { ScriptAssets } from './ScriptAssets'

export interface LessonToPrepare extends BatchOptions {
  /** A published lesson: the folder of its level, and its name there. */
  level?: string
  name?: string
  /** The play of an adventure: it has its task, but no word list and no report. */
  isStory?: boolean
  /** A script that a server has sent, in place of a published one. */
  script?: Record<string, unknown>
  /** Questions that the teacher asks before the lesson. */
  warmUp?: readonly unknown[]
  /** True where the script is played in a game, which has a stage of its own. */
  isGame?: boolean
  /** The role that says lines without a "character". */
  speaker?: string
  /**
   * The part with which the lesson begins. Only that is loaded before the page opens, which loads the rest while it
   * plays.
   */
  begins?: 'task' | 'play'
  /** True where the whole lesson is loaded unseen, while the child does something else. */
  ahead?: boolean
  /** Ends the preparation with the screen that asked. */
  signal?: AbortSignal
}

/** The scenes of reviews, tests and word lessons. */
const commonScenes = ['review', 'test', 'word']
/** After how many missing files it is clear that the host can't be reached. */
const mostUnreached = 3
/** How many lines must be loaded before a lesson opens: while they are heard, it loads the others. */
const firstLines = 2

type Outcome = 'ready' | 'unusable' | 'unreached'

let busy = false
/** The published lessons that are on the device, each with the child that they call by its name. */
const whole = new Set<string>()

/**
 * Brings a lesson onto the device with every picture, voice and figure that it names, while Moq runs. True when it can be
 * played; what its host doesn't have is left out. False when it can't, which the child has been told, when the child has
 * left meanwhile, and for every tap after the first. Where there was no way to the host, the child can try again at once.
 */
export async function prepareLessonScript(lesson: LessonToPrepare): Promise<boolean> {
  if (lesson.ahead) return prepareAhead(lesson)
  if (busy) return false
  busy = true
  try {
    for (;;) {
      const outcome = await prepareInSight(lesson)
      if (lesson.signal?.aborted) return false
      if (outcome !== 'unreached') return outcome === 'ready'
      if (!(await wantsAnotherTry())) return false
    }
  } finally {
    busy = false
  }
}

/**
 * Loads a lesson unseen, once while the app runs: the page of a course has often loaded it already when the lesson
 * itself asks.
 */
async function prepareAhead(lesson: LessonToPrepare): Promise<boolean> {
  const { level, name, warmUp } = lesson
  const { latestId, nameInLessons } = UserAccount.instance
  const key = name && !warmUp?.length ? `${level} ${name} ${latestId} ${nameInLessons}` : ''
  if (whole.has(key)) return true
  const isReady = (await prepare(lesson, () => {})) === 'ready'
  if (isReady && key) whole.add(key)
  return isReady
}

const wantsAnotherTry = () => notices.confirm('网络错误，请切换网络重试！', { confirmText: '重试' })

/**
 * Loads a lesson under the busy sign. Gives nothing where the child has left: a download that stands still may never
 * end, and another lesson can begin at once.
 */
async function prepareInSight(lesson: LessonToPrepare): Promise<Outcome | undefined> {
  let left = false
  const show = (fraction: number) => {
    if (left) return
    notices.setLoadingProgress(fraction)
    lesson.onProgress?.(fraction)
  }
  const outcome = await runWithLoadingOverlay(prepare(lesson, show))
  left = outcome === undefined
  if (outcome === 'unusable')
    notices.toast(lesson.isStory ? '这个故事暂时看不了，我们先往下学吧！' : '加载课程数据失败!没有可用的数据源')
  return outcome
}

/** The picture of what the child is to do in a story. */
export const taskPicture = (level: string, name: string) => scenePath(`task_${level}_${name}_1`)

const taskCardOf = ({ level = '', name = '', isStory }: LessonToPrepare) =>
  isStory ? taskPicture(level, name) : courseCoverPath(level, name)

/** Set by developers, to play scripts that aren't published yet. */
export const scriptTestMode = { isOn: false }

/** Where a published script lies. Those that are being written lie with their sources. */
export function scriptPath(level: string, name: string): string {
  return scriptTestMode.isOn ? `courses/scripts/${level}/${name}.json` : `courses/publish/${level}/${name}.jzst`
}

async function prepare(lesson: LessonToPrepare, onProgress: (fraction: number) => void): Promise<Outcome> {
  const started = clock.elapsed()
  const { level = '', name = '', speaker = 'moq', isGame = false, begins, ahead, onError } = lesson
  // The lesson's config is fetched at the same time as its script.
  const around = name ? loadLessonConfig({ level, name }) : undefined
  const times = name && !scriptTestMode.isOn ? loadLineTimes(level, name) : undefined
  const scripts = await scriptsOf(lesson)
  if (typeof scripts === 'string') return scripts

  const needed = new ScriptAssets({ level, name, speaker, isGame, timed: await times })
  const config = await around
  if (begins === 'task' && config) await collectTask(lesson, config, needed)
  if (begins) await needed.collect(openingOf(scripts))
  // Without a network, a lesson only begins where all of it is there.
  const isOpening = begins && !ahead && network.online
  if (!isOpening) await collectAll(lesson, { scripts, config }, needed)
  // The recordings of the child's name take the longest, as they are made for it alone.
  const names = fetchPersonalVoices(needed.namers)
  const hasAll = await fetchAll(needed.shared, { onError, onProgress: logResourceLoadTime(started, onProgress) })
  if (!isOpening) await names
  if (!hasAll) return 'unreached'
  debugLog('download complete :::')
  return 'ready'
}

/** Collects the assets in the order in which the lesson needs them. */
async function collectAll(
  lesson: LessonToPrepare,
  { scripts, config }: { scripts: unknown[]; config?: LessonConfig },
  needed: ScriptAssets,
): Promise<void> {
  const { level = '', name, isStory = false, isGame, warmUp } = lesson
  await needed.collect(scripts)
  if (!isGame) {
    for (const scene of commonScenes) needed.add(`scene-${scene}`, `assets/x/${scenePath(scene)}`)
    await needed.addRole('moq')
  }
  if (name) {
    const times = lineTimesPath(level, name)
    if (!scriptTestMode.isOn) needed.add(times, times)
    const words = lessonWordsPath(level, name)
    needed.add(words, words)
    needed.add('taskcard', taskCardOf(lesson))
  }
  if (config) await collectConfig(config, needed, isStory)
  await needed.collect(warmUp)
}

/** The items up to the first lines, with the scene in which they are said. */
function openingOf(scripts: readonly unknown[]): unknown[] {
  const opening: unknown[] = []
  let lines = 0
  for (const item of scripts) {
    if (lines === firstLines) break
    opening.push(item)
    const isSilent = isObject(item) && (item.type === 'scene' || item.type === 'state')
    if (!isSilent) lines++
  }
  return opening
}

/** What the teacher says first, and her list, whose pictures come together. */
async function collectTask(lesson: LessonToPrepare, config: LessonConfig, needed: ScriptAssets): Promise<void> {
  needed.add('taskcard', taskCardOf(lesson))
  await needed.collect(openingOf(config.task_dialog?.scripts ?? []))
  if (!lesson.isStory) for (const picture of config.vocab_dialog?.images ?? []) needed.addPicture(picture)
}

/** The items of the script, or why there are none. */
async function scriptsOf({ level = '', name, script, onError }: LessonToPrepare): Promise<unknown[] | Outcome> {
  const found = name ? await ResourceCache.instance.findJson(scriptPath(level, name)) : script
  const scripts = isObject(found) ? found.scripts : undefined
  if (Array.isArray(scripts)) return scripts
  debugLog('加载课程数据失败!')
  const isReached = network.online && (!name || (await isWithinReach(scriptPath(level, name), onError)))
  if (name) ResourceCache.instance.forget(scriptPath(level, name))
  return isReached ? 'unusable' : 'unreached'
}

/** False where the host says that it has no such lesson, or none that can be read. */
export const mayBePlayed = async (lesson: LessonToPrepare): Promise<boolean> => (await scriptsOf(lesson)) !== 'unusable'

/** True where the lessons' host can be reached: a tablet with a network may still have no way to it. */
async function isWithinReach(path: string, onError: BatchOptions['onError']): Promise<boolean> {
  return (await cacheCourseAssets(new Map([[path, path]]), { onError })).size === 0
}

/** Collects the assets of what is said around the lesson: its task before it, and the report after it. */
async function collectConfig(config: LessonConfig, needed: ScriptAssets, isStory: boolean): Promise<void> {
  await needed.collect(config.task_dialog?.scripts)
  if (isStory) return
  for (const picture of config.vocab_dialog?.images ?? []) needed.addPicture(picture)
  for (const word of config.vocab_dialog?.new_vocab ?? []) needed.addLine('davodi', word)
  for (const section of ['vocab', 'sentence', 'tasklist', 'launch'] as const)
    await needed.collect(config[`${section}_dialog`]?.scripts)
  await needed.collect(config.sucess_report?.scripts)
  await needed.collect(config.missing_report?.scripts)
}

/** Files that came before the network went are kept: the next try asks only for the others. */
async function fetchAll(assets: CourseAssets, { onProgress = () => {}, onError }: BatchOptions): Promise<boolean> {
  const show = (fraction: number) => {
    if (fraction < 1) onProgress(fraction)
  }
  const unreached = await cacheCourseAssets(assets, { onError, onProgress: show })
  const lost = unreached.size ? await cacheCourseAssets(unreached) : unreached
  if (lost.size >= mostUnreached || (lost.size && !network.online)) return false
  onProgress(1)
  return true
}
