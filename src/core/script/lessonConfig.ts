import { array, fallback, type InferOutput, nullable, object, optional, parse, pipe, transform, unknown } from 'valibot'
import { maybe } from '../net/fields'
import { ResourceCache } from '../resources/ResourceCache'
import { text } from './fields'
import { readScriptItems } from './readLessonScript'

const scripts = optional(pipe(unknown(), transform(readScriptItems)), [])
const section = maybe(object({ scripts }))

/** What is shown and said around a lesson: its task before it, the report after it. */
const config = object({
  title_en: maybe(text),
  task_dialog: section,
  /** The new words; beside each, in the same place, the name of its card. */
  vocab_dialog: maybe(
    object({
      scripts,
      new_vocab: fallback(optional(array(text)), []),
      images: fallback(optional(array(nullable(text))), []),
    }),
  ),
  sentence_dialog: maybe(object({ scripts, sentence: maybe(text) })),
  tasklist_dialog: section,
  launch_dialog: section,
  sucess_report: section,
  missing_report: section,
})

export type LessonConfig = InferOutput<typeof config>

export const lessonConfigFile = fallback(config, {})

/** Reads the config of a lesson. Every field can be missing, and the whole file too. */
export async function loadLessonConfig({ level, name }: { level: string; name: string }): Promise<LessonConfig> {
  const path = `courses/configs/${level}/${name}.json`
  return parse(lessonConfigFile, await ResourceCache.instance.findJson(path))
}
