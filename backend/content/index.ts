import { words } from './words'

export { lookAlike, meanAlike } from './alike'
export { audioStories, pictureBooks } from './books'
export { characters, courses, levels } from './courses'
export { formsInTexts } from './forms'
export { nearness, wrongCards } from './near'
export { albums, difficultyLevelsOf } from './packs'
export { textbooks } from './textbooks'
export { words }

export interface Pair {
  en: string
  zh: string
}

export type Band = 'enlighten' | 'starters' | 'movers' | 'flyers'

export interface Level {
  id: number
  band: Band
  /** The level's number in its band: 1 to 5 in the first band, 1 to 17 through all others. */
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
  /** For a question about the story: the number of the line that tells the answer, from 1. */
  behind?: number
}

export interface Course {
  id: string
  level: number
  /** The course's number in its level, 1 to 6. */
  number: number
  title: string
  titleZh: string
  goal: string
  scene: string
  /** What stands on the stage, by the names of the drawings: between those who speak, left and right of them. */
  things: string[]
  /** The places where the play goes on, and what stands there, each with the number of its first line, from 1. */
  changes: { from: number; scene: string; things: string[] }[]
  /** Who has the thing of a card on, and where; the thing "nothing" takes it off. */
  worn: { from: number; who: string; thing: string; on: string }[]
  picture: string | null
  wordIds: string[]
  patterns: Pair[]
  task: Pair & { keySentence: string; keySentenceZh: string }
  dialogue: Line[]
  questions: (Question & { id: string })[]
  /** A question for each word of the course, by the word's id, to be asked whenever it is needed. */
  drills: Record<string, Question>
}

export interface Character {
  id: string
  name: string
  zh: string
  kind: string
  /** Which voice of the speech program speaks, how much higher, and how much slower. */
  voice: ['slt' | 'rms' | 'awb', pitch: number, pace: number]
}

export interface TextbookUnit {
  id: string
  /** The app's number for the unit, which never changes. */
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
  /** The school grades that the album suits; 0 is before school. */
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

const byId = new Map(words.map(word => [word.id, word]))
export const wordById = (id: string): Word | undefined => byId.get(id)

export function wordsOf({ wordIds }: { wordIds: string[] }): Word[] {
  return wordIds.map(wordById).filter(word => word !== undefined)
}
