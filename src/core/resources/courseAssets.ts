import { array, nullish, object, parse, string } from 'valibot'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { api } from '../net/api'
import { AppState } from '../startup/AppState'
import { wordToFileStem } from '../texts'
import { ResourceCache } from './ResourceCache'

/** All that a lesson shows and plays: what it is called in the lesson, and where it lies. */
export type CourseAssets = Map<string, string>

/** The sounds of all dialogue lines that were named so far. */
export const dialogueKeys = new Set<string>()

/** What a speaker says, and when each letter of it is heard. */
export function registerDialogueSound(speaker: string, line: string, assets: CourseAssets, base: string): void {
  const said = /<player>|<Player>/.test(line) ? `${AppState.instance.stuInfo.name ?? ''}` : line
  const key = `${speaker}_${wordToFileStem(said)}`.toLowerCase()
  if (assets.has(key)) return
  assets.set(key, `${base}courses/sounds/dialogues/${key}.mp3`)
  add(assets, `${key}-json`, `${base}courses/sounds/dialogues/${key}.json`)
  dialogueKeys.add(key)
}

export function registerCardImage(picture: string | null | undefined, assets: CourseAssets, base: string): void {
  if (!picture) return
  const name = picture.toLowerCase()
  add(assets, `cards-${name}`, `${base}courses/cards/${name.replaceAll(' ', '_')}.webp`.toLowerCase())
}

const text = nullish(string())
const wordsAndSentences = object({
  words: nullish(array(object({ word: text, image: text, confusers: nullish(array(string())) })), []),
  sentences: nullish(array(object({ image: text })), []),
})

/** What a word game needs: each word's sound and picture, and the pictures that it could be taken for. */
export function queueWordAndSentenceSounds(game: unknown, assets: CourseAssets, base: string): void {
  const { words, sentences } = parse(wordsAndSentences, game)
  for (const { word, image, confusers } of words) {
    if (word) add(assets, `${word}-mp3`, `${base}courses/sounds/flashcards/${word}.mp3`)
    for (const picture of [image, ...(confusers ?? [])]) registerCardImage(picture, assets, base)
  }
  for (const { image } of sentences) registerCardImage(image, assets, base)
}

/** The first address for a name holds. */
function add(assets: CourseAssets, key: string, address: string): void {
  if (!assets.has(key)) assets.set(key, address)
}

export interface BatchOptions {
  onError?: (error: unknown) => void
  onProgress?: (fraction: number) => void
}

/** Done when every file has come or can't be had. */
export async function cacheCourseAssets(
  assets: CourseAssets,
  { onError, onProgress }: BatchOptions = {},
): Promise<void> {
  let finished = 0
  const fetchOne = async (address: string) => {
    debugLog(`_cacheCoursesAssets ::: ${address}`)
    const file = await ResourceCache.instance.fetchFile(address, { key: trimToCoursesPath(address), onError })
    if (!file) debugLog('onValue is null :::')
    const fraction = ++finished / assets.size
    debugLog(`下载进度 ：：：${fraction}`)
    onProgress?.(fraction)
  }
  await Promise.all([...assets.values()].map(fetchOne))
}

/** Passes the progress on; at the end it notes how long all took since the list of files was there. */
export function logResourceLoadTime(listedAt: number, onProgress: (fraction: number) => void) {
  return (fraction: number) => {
    if (fraction === 1) debugLog(`资源序列号到加载完成时间 ::::::: ${(clock.now() - listedAt) / 1000}秒`)
    onProgress(fraction)
  }
}

/** A file is kept under this path, whichever host it came from. */
export function trimToCoursesPath(path: string): string {
  return path.slice(Math.max(0, path.indexOf('courses')))
}

/** How speakers say the child's name. */
export const fetchNameVoiceList = (speakers: string[]) =>
  api.post('/v1/userNameVoice/getQyvNameVoiceList', speakers, { json: true, loading: false })
