import { parse, record, string } from 'valibot'
import { ResourceCache } from '@/core/resources/ResourceCache'
import modelAddress from './engine/listener.bin?url'

const lexicon = record(string(), string())

/** Reads the engine's files: the model that hears, and the pronunciation of the courses' words. */
export async function readEngineFiles() {
  const resources = ResourceCache.instance
  const [model, pronunciations] = await Promise.all([
    resources.readBytes(modelAddress),
    resources.loadJson('assets/x/language/lexicon.json'),
  ])
  if (!model || !pronunciations) throw new DOMException('what hears a child is missing', 'NetworkError')
  return { model: model.buffer, lexicon: parse(lexicon, pronunciations) }
}
