import { wordCards } from '../../design/art/words'
import { lookAlike, meanAlike, nearness, type Word, words } from '../content'

/** The ways in which the word games ask, by the app's numbers. */
const ways = {
  meaning: 1,
  heard: 2,
  readAloud: 3,
  heardInSentence: 5,
  seen: 6,
  seenAndHeard: 7,
  translated: 10,
} as const

type Way = Exclude<keyof typeof ways, 'readAloud'>

const skills: Record<Way, string> = {
  seenAndHeard: 'Listening',
  seen: 'Reading',
  heard: 'Listening',
  heardInSentence: 'Listening',
  meaning: 'Reading',
  translated: 'Writing',
}

const wrongAnswers = 2
const nearest = 12

/**
 * A question about a word. The more often the word was right, the less helps: first its picture and sound, in the end
 * its Chinese alone.
 */
export function askWord(word: Word, timesRight: number, withChinese: boolean) {
  const gap = sentenceWithGap(word)
  const possible: Way[] = ['seenAndHeard']
  if (isUnmistakable(word)) possible.push('seen')
  possible.push('heard')
  if (gap) possible.push('heardInSentence')
  if (withChinese) possible.push('meaning')
  if (withChinese && gap) possible.push('translated')
  const way = possible[timesRight % possible.length] ?? 'heard'
  const others = wrongWords(word, timesRight)
  return {
    uuid: word.id,
    quiz: {
      skill_type: skills[way],
      scriptsAll: {
        question_type_id: ways[way],
        options: [word, ...others].map(({ en, zh }) => (way === 'meaning' ? zh : en)),
        text: way === 'heardInSentence' ? word.example.en : word.en,
        tips: gap ?? '?',
        tips_zh: way === 'translated' ? word.example.zh : '',
        image: way === 'seen' || way === 'seenAndHeard' ? word.id : '',
        answer_analysis: { character: 'moq', text: word.example.en, text_zh: word.example.zh, image: word.id },
      },
    },
  }
}

export const readAloud = ({ id, en }: Word) => ({
  uuid: id,
  quiz: {
    skill_type: 'Speaking',
    scriptsAll: { question_type_id: ways.readAloud, text: en, assess_text: en, image: id },
  },
})

/** A word as it is taught or judged: with its picture, its meaning, and a sentence. */
export const showWord = ({ id, en, zh, example }: Word) => ({
  uuid: id,
  wordMetadata: {
    basic_info: { word: en, word_zh: zh, image: id },
    examples: { basic: [{ ...example, image: id }] },
  },
})

/** True where a word's picture alone tells it: the card is marked as clear, or shows a thing. */
export const isUnmistakable = ({ id, picture, pos }: Word): boolean =>
  wordCards[id]?.clear ?? (picture !== null && pos === 'n.')

function sentenceWithGap({ en, example }: Word): string | undefined {
  const sentence = example.en.replace(new RegExp(`\\b${en}\\b`, 'gi'), '___')
  return sentence === example.en ? undefined : sentence
}

const neighbours = new Map<string, Word[]>()

/**
 * Wrong answers for a word: words that a child could mean, and learns at about the same time, but that are never right
 * as well.
 */
export function wrongWords(word: Word, turn: number): Word[] {
  const near = neighbours.get(word.id) ?? nearestTo(word)
  neighbours.set(word.id, near)
  const start = (turn * 7) % near.length
  const chosen: Word[] = []
  for (const other of [...near.slice(start), ...near.slice(0, start)]) {
    if (chosen.length === wrongAnswers) break
    if (!chosen.some(one => couldBe(one, other))) chosen.push(other)
  }
  return chosen
}

function nearestTo(word: Word): Word[] {
  const distance = (other: Word) =>
    (other.pos === word.pos ? 0 : 100) + Math.abs(other.level - word.level) - 2 * nearness(word, other)
  const byDistance = words.map(other => ({ other, far: distance(other) })).sort((one, two) => one.far - two.far)
  const near: Word[] = []
  for (const { other } of byDistance) {
    if (near.length === nearest) break
    if (!couldBe(word, other)) near.push(other)
  }
  return near
}

/** True where one word would be as right an answer as the other. */
export const couldBe = (one: Word, other: Word): boolean =>
  lookAlike(one, other) || meanAlike(one, other) || one.ipa === other.ipa || one.en === other.en
