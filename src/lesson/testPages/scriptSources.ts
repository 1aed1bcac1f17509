import { array, type InferOutput, looseObject, nullish, number, object, optional, parse, string } from 'valibot'
import { formApi } from '@/core/net/api'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { unitContent } from '../unitModule/unitContent'

const unit = object({
  unit: string(),
  bookUnitId: optional(number()),
  assessLists: nullish(array(unitContent), () => []),
  dialogues: nullish(array(unitContent), () => []),
})
export type UnitToTry = InferOutput<typeof unit>

export const fetchFullShortnames = () =>
  formApi.get('/v1/book/getFullShortnames', { isImportDialogue: true }, { result: array(string()) })

export const fetchBookUnits = (fullShortName: string) =>
  formApi.get('/v1/book/getUnits', { fullShortName }, { result: array(unit), onError: () => true })

const outline = array(looseObject({ word_id: optional(string()) }))

/** Every word that has a script of its own. */
export async function loadWordOutline(): Promise<string[]> {
  const words = parse(outline, (await ResourceCache.instance.loadJson('courses/unique_words.json')) ?? [])
  return words.map(({ word_id }) => word_id).filter(id => id !== undefined)
}

export async function loadWordScript(path: string): Promise<Record<string, unknown> | undefined> {
  const script = await ResourceCache.instance.findJson(path)
  return script === undefined ? undefined : parse(looseObject({}), script)
}
