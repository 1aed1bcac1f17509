import { dictionary } from 'cmu-pronouncing-dictionary'
import * as content from '../../backend/content'
import { asRead, numberWords, wordsIn } from '../../src/media/speech/engine/words'

/** How the words of the curriculum sound, for the engine that hears them read: the whole dictionary is far too large. */
export function lexicon(): Record<string, string> {
  const letters = 'abcdefghijklmnopqrstuvwxyz'.split('')
  const words = new Set([...letters, ...numberWords, ...textsIn(content).flatMap(wordsIn).flatMap(asRead)])
  return Object.fromEntries([...words].sort().flatMap(word => (dictionary[word] ? [[word, dictionary[word]]] : [])))
}

function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return [value]
  return typeof value === 'object' && value ? Object.values(value).flatMap(textsIn) : []
}
