import { dictionary } from 'cmu-pronouncing-dictionary'
import * as content from '../../backend/content'
import { boysNames, girlsNames } from '../../backend/model/proposals'
import { asRead, numberWords, wordsIn } from '../../src/media/speech/engine/words'

/**
 * How words are spoken that the dictionary lacks, or for which it first has another word with the same spelling. "|"
 * stands between sounds that are both right, "?" marks one that may be missing.
 */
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
  greenbeard: 'G R IY1 N B IH1 R D',
  flattest: 'F L AE1 T AH0 S T',
  saltiest: 'S AO1 L T IY0 AH0 S T',
  spiciest: 'S P AY1 S IY0 AH0 S T',
  putting: 'P UH1 T IH0 NG',
  blub: 'B L AH1 B',
  blop: 'B L AA1 P',
  grrr: 'G ER1',
  mmm: 'AH0? M',
  shhh: 'SH',
  zzz: 'Z',
}

/**
 * How the words of the curriculum are spoken, and the names that children choose, for the engine that scores what a
 * child reads. The whole dictionary would be far too large.
 */
export function lexicon(): Record<string, string> {
  const letters = 'abcdefghijklmnopqrstuvwxyz'.split('')
  const words = new Set([
    ...letters,
    ...numberWords,
    ...textsIn([content, girlsNames, boysNames]).flatMap(wordsIn).flatMap(asRead),
  ])
  return Object.fromEntries(
    [...words].sort().flatMap(word => {
      const sounds = soundsOf(word)
      return sounds ? [[word, sounds]] : []
    }),
  )
}

const known: Record<string, string> = { ...dictionary, ...meant }

/** The sounds of a word. The dictionary has no "Moq's", but "Moq". */
function soundsOf(word: string): string | undefined {
  const owner = known[word.replace(/'s$/, '')]
  return known[word] ?? (owner && `${owner} Z`)
}

function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return [value]
  return typeof value === 'object' && value ? Object.values(value).flatMap(textsIn) : []
}
