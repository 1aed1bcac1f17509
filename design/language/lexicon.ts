import { dictionary } from 'cmu-pronouncing-dictionary'
import * as content from '../../backend/content'
import { boysNames, girlsNames } from '../../backend/model/proposals'
import { asRead, numberWords, wordsIn } from '../../src/media/speech/engine/words'

/** Where the dictionary lacks a word, or first tells another one that is written alike; "|" parts sounds that are both right. */
const meant: Record<string, string> = {
  read: 'R IY1|EH1 D',
  live: 'L IH1 V',
  wind: 'W IH1|AY1 N D',
  close: 'K L OW1 Z',
  use: 'Y UW1 Z',
  excuse: 'IH0 K S K Y UW1 Z',
  record: 'R EH1 K ER0 D',
  pe: 'P IY1 IY1',
  aaah: 'AA1',
  moq: 'M AA1 K',
  maths: 'M AE1 TH S',
  postbox: 'P OW1 S T B AA2 K S',
  baa: 'B AA1',
  clockmaker: 'K L AA1 K M EY2 K ER0',
}

/**
 * How the words of the curriculum sound, and the names that children choose, for the engine that hears them read: the whole
 * dictionary is far too large.
 */
export function lexicon(): Record<string, string> {
  const letters = 'abcdefghijklmnopqrstuvwxyz'.split('')
  const words = new Set([
    ...letters,
    ...numberWords,
    ...textsIn([content, girlsNames, boysNames]).flatMap(wordsIn).flatMap(asRead),
  ])
  const known = { ...dictionary, ...meant }
  return Object.fromEntries([...words].sort().flatMap(word => (known[word] ? [[word, known[word]]] : [])))
}

function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return [value]
  return typeof value === 'object' && value ? Object.values(value).flatMap(textsIn) : []
}
