import { array, fallback, type InferOutput, object, parse, record, string } from 'valibot'
import { print } from '@/platform/log'
import { maybe } from '../net/fields'
import { listOf } from '../net/listOf'
import { ResourceCache, readAssetJson } from '../resources/ResourceCache'
import { text } from './fields'

const list = fallback(listOf(object({ word: string(), word_id: maybe(text) })), [])

export type LessonWord = InferOutput<typeof list>[number]

export const lessonWordsPath = (level: string, name: string): string => `courses/publish/${level}/${name}_words.jzst`

/** What can be learnt of the words in a lesson's lines, each as it stands there: "apples" has the number of "apple". */
export async function loadLessonWords(level: string, name: string): Promise<LessonWord[]> {
  return parse(list, await ResourceCache.instance.findJson(lessonWordsPath(level, name)))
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
