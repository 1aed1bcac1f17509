import * as read from './courses.mjs'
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
}

export interface Question {
  id: string
  kind: 'picture' | 'listen' | 'text' | 'fill' | 'order'
  skill: string
  ask: string
  askZh?: string
  say?: string
  right: string | string[]
  wrong: string[]
  explain: Pair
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
  picture: string | null
  wordIds: string[]
  patterns: Pair[]
  task: Pair & { keySentence: string; keySentenceZh: string }
  dialogue: Line[]
  questions: Question[]
}

export const levels: Level[] = read.levels
export const courses: Course[] = read.courses
export const words: Word[] = readWords

const wordById = new Map(words.map(word => [word.id, word]))

export function wordsOf({ wordIds }: { wordIds: string[] }): Word[] {
  return wordIds.flatMap(id => wordById.get(id) ?? [])
}
