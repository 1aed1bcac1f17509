import { array, fallback, nullish, object, parse, string } from 'valibot'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { MissingFileError } from '../net/fetchContent'
import { optionalText } from '../net/fields'
import { wordToFileStem } from '../texts'
import { UserAccount } from '../user/UserAccount'
import { ResourceCache } from './ResourceCache'

/** Everything that a lesson shows and plays: the address of each asset by its name in the lesson. */
export type CourseAssets = Map<string, string>

const player = /<player>/gi

/** The name of a line's sound: "moq_hello_jim". Where the child is meant, it has the child's own name. */
function dialogueKey(speaker: string, line: string): string {
  const said = line.replaceAll(player, () => UserAccount.instance.nameInLessons)
  return `${speaker}_${wordToFileStem(said) || lettersByNumber(said)}`.toLowerCase()
}

export function dialogueSoundPath(speaker: string, line: string): string {
  return `courses/sounds/dialogues/${dialogueKey(speaker, line)}.mp3`
}

/** True for the recording of a child's name: it is made for this child alone. */
export function isNameVoice(path: string): boolean {
  const file = path.replace(/\.(mp3|json)$/, '')
  return path.startsWith('courses/sounds/dialogues/') && file.endsWith(dialogueKey('', '<player>'))
}

/** A text with its letters as numbers, since a name like "小明" would leave nothing of itself in a file's name. */
function lettersByNumber(text: string): string {
  return Array.from(text.trim(), letter => letter.codePointAt(0)?.toString(16)).join('-')
}

/** Adds the sound of a line, and the times of its letters unless these are known already. */
export function registerDialogueSound(
  speaker: string,
  line: string,
  assets: CourseAssets,
  base: string,
  isTimed = false,
): void {
  const key = dialogueKey(speaker, line.search(player) >= 0 ? '<player>' : line)
  if (assets.has(key)) return
  assets.set(key, `${base}courses/sounds/dialogues/${key}.mp3`)
  if (!isTimed) add(assets, `${key}-json`, `${base}courses/sounds/dialogues/${key}.json`)
}

/** The picture on a word's card. */
export const cardPath = (name: string): string => `courses/cards/${name.toLowerCase().replaceAll(' ', '_')}.webp`

/** The picture of a lesson's place. */
export const scenePath = (name: string): string => `courses/scenes/${name}.webp`

/** The picture of a course, on its card. */
export const courseCoverPath = (level: string, name: string): string => scenePath(`taskcard_${level}_${name}_1`)

/** The picture of things on a lesson's stage. */
export const stageThingPath = (name: string): string => `courses/things/${name}.webp`

/** The sound of a single word. */
export const cardSoundPath = (word: string): string => `courses/sounds/flashcards/${wordToFileStem(word)}.mp3`

export function registerCardImage(picture: string | null | undefined, assets: CourseAssets, base: string): void {
  if (picture) add(assets, `cards-${picture.toLowerCase()}`, base + cardPath(picture))
}

/** An entry of a game that can't be read has no sound and no picture. */
const wordsAndSentences = fallback(
  object({
    words: nullish(array(object({ word: optionalText, image: optionalText, confusers: nullish(array(string())) })), []),
    sentences: nullish(array(object({ image: optionalText })), []),
  }),
  { words: [], sentences: [] },
)

/** Adds the assets of a word game: each word's sound and picture, and the pictures that it could be taken for. */
export function queueWordAndSentenceSounds(game: unknown, assets: CourseAssets, base: string): void {
  const { words, sentences } = parse(wordsAndSentences, game)
  for (const { word, image, confusers } of words) {
    if (word) add(assets, `${word}-mp3`, base + cardSoundPath(word))
    for (const picture of [image, ...(confusers ?? [])]) registerCardImage(picture, assets, base)
  }
  for (const { image } of sentences) registerCardImage(image, assets, base)
}

/** Adds an asset, unless its name has an address already. */
function add(assets: CourseAssets, key: string, address: string): void {
  if (!assets.has(key)) assets.set(key, address)
}

export interface BatchOptions {
  onError?: (error: unknown) => void
  onProgress?: (fraction: number) => void
}

/**
 * Fetches all these files; done when every one has come or can't be had. Gives those that are worth another try, since
 * no host could be reached: what a host says it doesn't have isn't among them.
 */
export async function cacheCourseAssets(
  assets: CourseAssets,
  { onError, onProgress }: BatchOptions = {},
): Promise<CourseAssets> {
  const unreached: CourseAssets = new Map()
  let finished = 0
  const fetchOne = async ([name, address]: [string, string]) => {
    debugLog(`_cacheCoursesAssets ::: ${address}`)
    let missing = false
    const noteError = (error: unknown) => {
      missing = error instanceof MissingFileError
      onError?.(error)
    }
    const file = await ResourceCache.instance.fetchFile(address, {
      key: trimToCoursesPath(address),
      onError: noteError,
    })
    if (!file) debugLog('onValue is null :::')
    if (!file && !missing) unreached.set(name, address)
    finished++
    const fraction = finished / assets.size
    debugLog(`下载进度 ：：：${fraction}`)
    onProgress?.(fraction)
  }
  await Promise.all([...assets].map(fetchOne))
  return unreached
}

/** Passes the progress on; at the end it notes how long all took since the list of files was there. */
export function logResourceLoadTime(listedAt: number, onProgress: (fraction: number) => void) {
  return (fraction: number) => {
    if (fraction === 1) debugLog(`资源序列号到加载完成时间 ::::::: ${(clock.elapsed() - listedAt) / 1000}秒`)
    onProgress(fraction)
  }
}

/** The path under which a file is stored, whichever host it came from. */
export function trimToCoursesPath(path: string): string {
  return path.slice(Math.max(0, path.indexOf('courses')))
}
