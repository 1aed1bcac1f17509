import { array, getDotPath, object, safeParse, unknown } from 'valibot'
import { debugLog } from '@/platform/log'
import { maybe } from '../net/fields'
import { isObject } from '../net/parseJson'
import { asList, text } from './fields'
import { type AssessItem, itemFields, type ScriptItem, type SelectItem } from './scriptItems'

export interface LessonScript {
  courseTitle?: string
  items: ScriptItem[]
}

const file = object({ course_title: maybe(text), scripts: array(unknown()) })

/** Reads a script; nothing where this is none. An item that can't be played is left out, and the log says why. */
export function readLessonScript(json: unknown): LessonScript | undefined {
  const read = safeParse(file, json)
  if (!read.success) return undefined
  return { courseTitle: read.output.course_title, items: readScriptItems(read.output.scripts) }
}

export function readScriptItems(json: unknown): ScriptItem[] {
  return asList(json)
    .map(readScriptItem)
    .filter(item => item !== undefined)
}

function readScriptItem(json: unknown): ScriptItem | undefined {
  if (!isObject(json)) return leftOut('no item', json)
  // Questions from the question bank come in a wrapper.
  if ('scriptsAll' in json) return readScriptItem(json.scriptsAll)
  const fields: Record<string, unknown> = { type: 'dialogue', ...json }
  // One that names nobody is asked by Moq, whoever spoke before: only he has a voice for it.
  if ('question_type_id' in json && !json.character) fields.character = 'moq'
  const read = safeParse(itemFields, fields)
  if (!read.success) return leftOut(getDotPath(read.issues[0]) ?? 'type', json)
  const item = read.output
  if (item.type === 'scripts') return { ...item, scripts: readScriptItems(json.scripts) }
  if (item.type !== 'select' && item.type !== 'assess') return item
  if (item.type === 'select' && !item.images && !item.options) return leftOut('options', json)
  const question: AssessItem | SelectItem = { ...item }
  if (Array.isArray(json.feedback)) question.feedback = json.feedback.map(readScriptItems)
  if (isObject(json.answer_analysis)) question.answer_analysis = readScriptItem(json.answer_analysis)
  return question
}

function leftOut(fault: string, item: unknown): undefined {
  debugLog(`A script item is left out (${fault}): ${JSON.stringify(item)?.slice(0, 200)}`)
}
