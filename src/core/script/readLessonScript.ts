import { array, getDotPath, object, safeParse, unknown } from 'valibot'
import { debugLog } from '@/platform/log'
import { maybe } from '../net/fields'
import { isObject } from '../net/parseJson'
import { text } from './fields'
import { itemFields, type ScriptItem } from './scriptItems'

export interface LessonScript {
  courseTitle?: string
  items: ScriptItem[]
}

const file = object({ course_title: maybe(text), scripts: array(unknown()) })

/** Reads a script; nothing where this is none. An item that can't be played is left out, and the log says why. */
export function readLessonScript(given: unknown): LessonScript | undefined {
  const read = safeParse(file, given)
  if (!read.success) return undefined
  return { courseTitle: read.output.course_title, items: readScriptItems(read.output.scripts) }
}

export function readScriptItems(given: unknown): ScriptItem[] {
  return Array.isArray(given) ? given.flatMap(item => readScriptItem(item) ?? []) : []
}

function readScriptItem(given: unknown): ScriptItem | undefined {
  if (!isObject(given)) return leftOut('no item', given)
  // Questions from the question bank come in a wrapper.
  if ('scriptsAll' in given) return readScriptItem(given.scriptsAll)
  // One that names nobody is asked by Moq, whoever spoke before: only he has a voice for it.
  const asker = 'question_type_id' in given && !given.character && { character: 'moq' }
  const read = safeParse(itemFields, { type: 'dialogue', ...given, ...asker })
  if (!read.success) return leftOut(getDotPath(read.issues[0]) ?? 'type', given)
  const item = read.output
  if (item.type === 'scripts') return { ...item, scripts: readScriptItems(given.scripts) }
  if (item.type !== 'select' && item.type !== 'assess') return item
  if (item.type === 'select' && !item.images && !item.options) return leftOut('options', given)
  return {
    ...item,
    ...(Array.isArray(given.feedback) && { feedback: given.feedback.map(readScriptItems) }),
    ...(isObject(given.answer_analysis) && { answer_analysis: readScriptItem(given.answer_analysis) }),
  }
}

function leftOut(fault: string, item: unknown): undefined {
  debugLog(`A script item is left out (${fault}): ${JSON.stringify(item)?.slice(0, 200)}`)
}
