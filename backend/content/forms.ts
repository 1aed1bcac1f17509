// The other forms in which a word is met: "went" and "going" for "go", "feet" for "foot".
import type { Word } from '.'

/** The forms that no rule makes. */
export const irregular: Record<string, string> = {
  have: 'has had',
  go: 'went gone',
  see: 'saw seen',
  eat: 'ate eaten',
  drink: 'drank',
  take: 'took taken',
  give: 'gave given',
  find: 'found',
  come: 'came',
  make: 'made',
  run: 'ran',
  say: 'said',
  tell: 'told',
  know: 'knew known',
  think: 'thought',
  buy: 'bought',
  bring: 'brought',
  sit: 'sat',
  stand: 'stood',
  sleep: 'slept asleep',
  swim: 'swam',
  fly: 'flew flown',
  sing: 'sang',
  draw: 'drew',
  write: 'wrote written',
  catch: 'caught',
  throw: 'threw',
  fall: 'fell fallen',
  wear: 'wore',
  get: 'got',
  leave: 'left',
  lose: 'lost',
  win: 'won',
  hide: 'hid hidden',
  hear: 'heard',
  speak: 'spoke',
  begin: 'began begun',
  grow: 'grew grown',
  dig: 'dug',
  steal: 'stole stolen',
  feel: 'felt',
  shine: 'shone',
  build: 'built',
  choose: 'chose',
  understand: 'understood',
  break: 'broke broken',
  forget: 'forgot forgotten',
  teach: 'taught',
  foot: 'feet',
  tooth: 'teeth',
  mouse: 'mice',
  leaf: 'leaves',
  knife: 'knives',
  ride: 'rode',
  pay: 'paid',
  sell: 'sold',
  wolf: 'wolves',
  feed: 'fed',
  send: 'sent',
  sink: 'sank',
  blow: 'blew',
  fight: 'fought',
  child: 'children',
  man: 'men',
  woman: 'women',
  snowman: 'snowmen',
  wind: 'wound',
  shelf: 'shelves',
  laugh: 'laughter',
  good: 'better best',
  friend: 'friendly',
}

/** How a word may go on when it changes: "swim" as "swimm", "baby" as "babi". */
export const stemsOf = (word: string): string[] => [
  word,
  word.replace(/e$/, ''),
  word.replace(/y$/, 'i'),
  word + word.at(-1),
]

const withS = (word: string) => [`${word}s`, /(s|x|z|ch|sh|o)$/.test(word) ? `${word}es` : word.replace(/y$/, 'ies')]
const withEndings = (word: string, ...endings: string[]) =>
  stemsOf(word).flatMap(stem => endings.map(ending => stem + ending))

/** The forms that a word could have, by its part of speech. */
const likely: Record<string, (word: string) => string[]> = {
  'n.': withS,
  'v.': word => [...withS(word), ...(irregular[word] ? withEndings(word, 'ing') : withEndings(word, 'ing', 'ed'))],
  'adj.': word => withEndings(word, 'er', 'est'),
}

/**
 * Each word with the other forms in which the texts have it: "go" with "went" and "going". Only what really stands there
 * counts, so that no "goed" comes in. Of a phrase, the word that carries it changes: "getting up", "ice creams".
 */
export function formsInTexts(words: Pick<Word, 'en' | 'pos'>[], texts: string[]): Record<string, string[]> {
  const together = texts.join(' ').toLowerCase()
  const all = ` ${together.replaceAll(/[^a-z'-]+/g, ' ')} `
  const formsOf = ({ en, pos }: Pick<Word, 'en' | 'pos'>) => {
    const parts = en.toLowerCase().split(' ')
    const at = pos === 'n.' ? parts.length - 1 : 0
    const carrier = parts[at]!
    const regular = likely[pos === 'phr.' ? 'v.' : pos]?.(carrier) ?? []
    const others = irregular[carrier]?.split(' ') ?? []
    const whole = [...regular, ...others].map(form => parts.with(at, form).join(' '))
    return [...new Set(whole)].filter(form => form !== en && all.includes(` ${form} `))
  }
  return Object.fromEntries(words.map(word => [word.en, formsOf(word)]))
}
