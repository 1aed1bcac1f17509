import { array, fallback, type InferOutput, looseObject, parse, pipe, record, string, transform } from 'valibot'
import { ResourceCache, readAssetJson } from '@/core/resources/ResourceCache'
import { print } from '@/platform/log'
import { maybe, text } from '../script/fields'

/** "T-shirt" is looked for as "t shirt". */
const word = pipe(
  string(),
  transform(written => written.replaceAll('-', ' ').toLowerCase()),
)
const entry = looseObject({ word, word_id: maybe(text), word_zh: maybe(text), image: maybe(text) })
const list = fallback(array(entry), [])

export type LessonWord = InferOutput<typeof entry>

/** The words that a lesson teaches, by their first letter. */
export async function loadLessonWords(level: string, name: string): Promise<Map<string, LessonWord[]>> {
  const file = await ResourceCache.instance.loadJson(`courses/publish/${level}/${name}_words.jzst`).catch(() => {})
  const table = new Map<string, LessonWord[]>()
  for (const entry of parse(list, file)) {
    const letter = entry.word.charAt(0)
    table.set(letter, [...(table.get(letter) ?? []), entry])
  }
  return table
}

const forms = record(string(), array(string()))
let wordForms: Record<string, string[]> = {}

/** How each word is written in texts: "go" is also "went". Read once; what couldn't be read is tried again. */
export async function loadWordMatching(): Promise<Record<string, string[]>> {
  if (Object.keys(wordForms).length) return wordForms
  wordForms = parse(fallback(forms, {}), await readAssetJson('assets/x/config/wordMatching.json'))
  if (!Object.keys(wordForms).length) print('单词形态配置表加载失败')
  return wordForms
}
