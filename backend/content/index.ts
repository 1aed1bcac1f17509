import * as alike from './alike.mjs'
import * as books from './books.mjs'
import * as read from './courses.mjs'
import * as forms from './forms.mjs'
import * as near from './near.mjs'
import * as wordPacks from './packs.mjs'
import * as schoolBooks from './textbooks.mjs'
import { words as readWords } from './words.mjs'

export interface Pair {
  en: string
  zh: string
}

export type Band = 'enlighten' | 'starters' | 'movers' | 'flyers'

export interface Level {
  id: number
  band: Band
  /** 1 to 5 in the first band; the others count on together, 1 to 17. */
  number: number
  title: string
  titleZh: string
  cambridge: string
  cefr: string
  schoolGrade: string
  difficulty: number
  listening: string
  grammar: string
  topics: string
  totals: { words: number; patterns: number; heardWords: number; heardPatterns: number }
}

export interface Word extends Pair {
  id: string
  pos: string
  ipa: string
  level: number
  topic: string
  example: Pair
  picture: string | null
}

export interface Line extends Pair {
  speaker: string
  mood: string
  childReads?: boolean
  /** The word whose card is shown in place of what is said. */
  picture?: string
}

export interface Question {
  kind: 'picture' | 'say' | 'listen' | 'text' | 'fill' | 'order'
  skill: string
  ask: string
  askZh?: string
  say?: string
  right: string | string[]
  wrong: string[]
  explain: Pair
  /** For a question about the story: the number of the line that tells it, from 1. */
  behind?: number
}

export interface Course {
  id: string
  level: number
  /** 1 to 6 in its level. */
  number: number
  title: string
  titleZh: string
  goal: string
  scene: string
  /** What stands there, by the names of its drawings: between those who speak, left and right of them. */
  things: string[]
  /** Where the play goes on, and what stands there from a line on; they count from 1. */
  changes: { from: number; scene: string; things: string[] }[]
  /** Who has the thing of a card on, or "nothing" any more, and where. */
  worn: { from: number; who: string; thing: string; on: string }[]
  picture: string | null
  wordIds: string[]
  patterns: Pair[]
  task: Pair & { keySentence: string; keySentenceZh: string }
  dialogue: Line[]
  questions: (Question & { id: string })[]
  /** A question for each of its words, by the word's id, to be asked whenever it is needed. */
  drills: Record<string, Question>
}

export interface Character {
  id: string
  name: string
  zh: string
  kind: string
  /** Which of the speaking program's voices, how much higher, and how much slower. */
  voice: ['slt' | 'rms' | 'awb', pitch: number, pace: number]
}

export interface TextbookUnit {
  id: string
  /** The app's number for it, which never changes. */
  bookUnitId: number
  number: number
  title: string
  titleZh: string
  pageStart: number
  wordIds: string[]
  texts: { title: string; page: number; lines: Pair[] }[]
  dialogues: { title: string; page: number; targetSentence: string; scene: string; things: string[]; lines: Line[] }[]
}

export interface Textbook {
  id: string
  publisher: string
  series: string
  grade: number
  gradeName: string
  volume: number
  volumeName: string
  units: TextbookUnit[]
}

export interface WordPack {
  id: number
  title: string
  description: string
  picture: string
  scene: string
  difficultyLevels: Record<string, number>
  wordIds: string[]
}

export interface Album {
  id: number
  title: string
  description: string
  abilities: string[]
  /** The school grades that it suits; 0 is before school. */
  grades: { from: number; to: number }
  picture: string
  scene: string
  packs: WordPack[]
}

export interface PictureBook {
  id: string
  title: string
  titleZh: string
  level: number
  about: string
  pages: Pair[]
}

export interface AudioStory {
  id: string
  title: string
  titleZh: string
  level: number
  picture: string
  lines: Pair[]
}

export const levels: Level[] = read.levels
export const courses: Course[] = read.courses
export const characters: Character[] = read.characters
export const words: Word[] = readWords
export const textbooks: Textbook[] = schoolBooks.books
export const albums: Album[] = wordPacks.albums
/** How many words are of which level: "A1" to "C2". */
export const difficultyLevelsOf: (words: Word[]) => Record<string, number> = wordPacks.difficultyLevelsOf
export const pictureBooks: PictureBook[] = books.pictureBooks
export const audioStories: AudioStory[] = books.audioStories

const byId = new Map(words.map(word => [word.id, word]))
export const wordById = (id: string): Word | undefined => byId.get(id)

export function wordsOf({ wordIds }: { wordIds: string[] }): Word[] {
  return wordIds.flatMap(id => wordById(id) ?? [])
}

/** A child could take the drawing of one for the other. */
export const lookAlike: (one: Word, other: Word) => boolean = alike.lookAlike
export const meanAlike: (one: Word, other: Word) => boolean = alike.meanAlike
/** The higher, the likelier is one word taken for the other. */
export const nearness: (one: Word, other: Word) => number = near.nearness
/** Of these, the cards that a child could mean who hears the word; those that it is just learning come first. */
export const wrongCards: (word: Word, cards: Word[], isLearntNow: (card: Word) => boolean) => Word[] = near.wrongCards

/** Each word with the other forms in which the texts have it: "go" with "went" and "going". */
export const formsInTexts: (words: Word[], texts: string[]) => Record<string, string[]> = forms.formsInTexts
