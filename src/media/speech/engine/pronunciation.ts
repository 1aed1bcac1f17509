import { asRead } from './words'

/** A sound that learners often say instead of the right one; '' where they leave it out. */
interface Slip {
  heard: string
  /** How much better the slip must explain the recording than the right sound, as a difference of logarithms. */
  needs: number
}

/** One sound of a word. */
export interface Sound {
  phone: string
  /** The phones that count as right. */
  accepted: string[]
  /** Vowels that an unfamiliar voice or accent may make of it: they pass at a cost. */
  similar: string[]
  /** True where English itself may leave the sound out. */
  optional: boolean
  /** True where no dictionary lists the word. It is mostly a name, and whoever is called so knows better how it sounds. */
  guessed: boolean
  slips: Slip[]
}

/** Gives a word's phones as in the CMU dictionary ("DH AH0"), or nothing when it isn't listed. */
export type Lexicon = (word: string) => string | undefined

// Small words that are said in several ways: "|" parts sounds that are both right, "?" marks one that may be missing.
const WEAK_FORMS: Record<string, string> = {
  a: 'AH0|EY1',
  an: 'AH0|AE1 N',
  and: 'AH0|AE1 N D?',
  the: 'DH AH0|IY0',
  to: 'T AH0|UW1',
  of: 'AH0|AA1 V?',
  for: 'F AO1|ER0 R',
  from: 'F R AH1|AA1 M',
  are: 'AA1|ER0 R',
  as: 'AE1|AH0 Z',
  at: 'AE1|AH0 T',
  but: 'B AH1 T?',
  can: 'K AE1|AH0 N',
  do: 'D UW1|AH0',
  had: 'HH? AE1|AH0 D',
  has: 'HH? AE1|AH0 Z',
  have: 'HH? AE1|AH0 V',
  he: 'HH? IY1',
  her: 'HH? ER1',
  him: 'HH? IH1 M',
  his: 'HH? IH1 Z',
  "i'll": 'AY1|AA1 L',
  "i'm": 'AY1|AA1 M',
  "it's": 'IH1 T? S',
  just: 'JH AH1 S T?',
  must: 'M AH1 S T?',
  than: 'DH AE1|AH0 N',
  that: 'DH AE1|AH0 T',
  them: 'DH? EH1|AH0 M',
  was: 'W AA1|AH0 Z',
  what: 'W AH1 T?',
  you: 'Y UW1|AH0',
  your: 'Y AO1|ER0 R',
  "you're": 'Y AO1|ER0 R',
}

// Sounds between which English itself wavers: accents, unstressed vowels, the t of "water"; and a Chinese "big" is long.
const NEAR: Record<string, string[]> = {
  ax: ['ah', 'ih', 'eh', 'uh'],
  aa: ['ao', 'ah'],
  ao: ['aa', 'ow'],
  er: ['ax', 'r', 'ah'],
  ah: ['ax', 'aa'],
  ih: ['ax', 'iy'],
  uh: ['ax'],
}
const SIMILAR = ['iy ih ey', 'ih ey eh ae', 'ae aa ah', 'aa ao ow', 'ow uw uh', 'er ax uh'].map(group =>
  group.split(' '),
)
// The usual slips, each with the evidence that it needs, so that hardly one right sound in twenty is blamed.
const SLIPS: Record<string, Record<string, number>> = {
  th: { s: 4 },
  dh: { z: 0 },
  v: { w: 2 },
  w: { v: 0 },
  r: { l: 0 },
  l: { r: 4, n: 6 },
  n: { l: 4 },
  ng: { n: 3.5 },
}
const DROPPED_ENDING_NEEDS = 3
const ENDINGS = new Set(['p', 't', 'k', 'b', 'd', 'g', 'ch', 'jh'])
const VOWELS = new Set('aa ae ah ao aw ax ay eh er ey ih iy ow oy uh uw'.split(' '))

export function soundsOf(word: string, lexicon: Lexicon): Sound[] {
  const parts = asRead(word).map(part => ({ part, known: WEAK_FORMS[part] ?? lexicon(part) }))
  const phones = parts.flatMap(({ part, known = spelledOut(part) }) => known.split(' '))
  const guessed = parts.some(({ known }) => known === undefined)
  return phones.map((listed, i) => {
    const [phone = '', ...others] = listed.split('|').map(plain)
    const before = plain(phones[i - 1] ?? '')
    const after = plain(phones[i + 1] ?? '')
    const accepted = [phone, ...others, ...(NEAR[phone] ?? [])]
    if (phone === 't' && VOWELS.has(before) && (VOWELS.has(after) || after === 'l')) accepted.push('d')
    if (phone === 'z' && !after) accepted.push('s')
    // "car" without its r is British.
    const optional = listed.endsWith('?') || (phone === 'r' && VOWELS.has(before) && !VOWELS.has(after))
    if (guessed) return { phone, accepted, similar: [], optional: false, guessed, slips: [] }
    const slips = Object.entries(SLIPS[phone] ?? {}).map(([heard, needs]) => ({ heard, needs }))
    if (!after && phones.length > 1 && ENDINGS.has(phone) && !optional)
      slips.push({ heard: '', needs: DROPPED_ENDING_NEEDS })
    const similar = SIMILAR.filter(group => group.includes(phone)).flat()
    return { phone, accepted, similar, optional, guessed, slips }
  })
}

function plain(listed: string): string {
  return listed === 'AH0' ? 'ax' : listed.replace(/[\d?]/g, '').toLowerCase()
}

const SPELLINGS: [RegExp, string][] = [
  [/^tch/, 'CH'],
  [/^ch/, 'CH'],
  [/^sh/, 'SH'],
  [/^th/, 'TH'],
  [/^ph/, 'F'],
  [/^wh/, 'W'],
  [/^ck/, 'K'],
  [/^ng/, 'NG'],
  [/^qu/, 'K W'],
  [/^(ee|ea|ie)/, 'IY1'],
  [/^(oo|ou|ue|ew)/, 'UW1'],
  [/^(ai|ay|ei|ey)/, 'EY1'],
  [/^(oa|ow)/, 'OW1'],
  [/^(oi|oy)/, 'OY1'],
  [/^(au|aw)/, 'AO1'],
  [/^(er|ir|ur)/, 'ER1'],
  [/^ar/, 'AA1 R'],
  [/^or/, 'AO1 R'],
  [/^a(?=[^aeiou]e$)/, 'EY1'],
  [/^i(?=[^aeiou]e$)/, 'AY1'],
  [/^o(?=[^aeiou]e$)/, 'OW1'],
  [/^e$/, ''],
  [/^y$/, 'IY1'],
  [/^c(?=[eiy])/, 'S'],
  [/^x/, 'K S'],
  // Of a double letter, only the second is heard.
  [/^(.)(?=\1)/, ''],
]
const LETTERS: Record<string, string> = {
  a: 'AE1',
  b: 'B',
  c: 'K',
  d: 'D',
  e: 'EH1',
  f: 'F',
  g: 'G',
  h: 'HH',
  i: 'IH1',
  j: 'JH',
  k: 'K',
  l: 'L',
  m: 'M',
  n: 'N',
  o: 'AA1',
  p: 'P',
  q: 'K',
  r: 'R',
  s: 'S',
  t: 'T',
  u: 'AH1',
  v: 'V',
  w: 'W',
  y: 'Y',
  z: 'Z',
}

/** A rough reading of words that no dictionary lists, mostly names. */
function spelledOut(word: string): string {
  const phones: string[] = []
  for (let rest = word.replace(/[^a-z]/g, ''); rest; ) {
    const [pattern, phone] = SPELLINGS.find(([pattern]) => pattern.test(rest)) ?? [/^./, LETTERS[rest[0]!] ?? '']
    if (phone) phones.push(phone)
    rest = rest.replace(pattern, '')
  }
  return phones.join(' ') || 'AH0'
}
