import { array, type InferOutput, looseObject, nullish, number, object, parse, string, union } from 'valibot'
import { optionalNumber, optionalText, textOrEmpty } from '../net/fields'
import { ResourceCache } from '../resources/ResourceCache'
import { NothingCame } from '../screens/ScreenState'

/**
 * The app counts its levels in one row, 1 to 22: five for beginners, then the advanced ones. The server counts each of
 * the two kinds from 1.
 */
export const levelCount = 22
const basicLevels = 5

export interface ServerLevel {
  levelId: number
  isAdvanced: boolean
}

export function levelKey({ levelId, isAdvanced }: ServerLevel): number {
  return isAdvanced ? levelId + basicLevels : levelId
}

export function serverLevel(key: number): ServerLevel {
  return key > basicLevels ? { levelId: key - basicLevels, isAdvanced: true } : { levelId: key, isAdvanced: false }
}

/** How parents know the bands, by the names that the server has for them. */
const bandTitles: Record<string, string> = {
  enlighten: '剑桥启蒙',
  starters: '剑桥一级',
  movers: '剑桥二级',
  flyers: '剑桥三级',
}
export const bandTitle = (band = ''): string => bandTitles[band] ?? ''

/** The number by which children know a level: the server's, which begins anew after the beginners' levels. */
export const levelInBand = (key: number): number => serverLevel(key).levelId

export const isBasicLevel = (key: number) => key <= basicLevels

/** The four bands and their levels: the beginners' one, and three after it. */
export const bands = {
  enligten: [1, 2, 3, 4, 5],
  starters: [6, 7, 8, 9, 10],
  movers: [11, 12, 13, 14, 15],
  flyers: [16, 17, 18, 19, 20, 21, 22],
} as const
export type Band = (typeof bands)[keyof typeof bands]
const bandNames = ['enligten', 'starters', 'movers', 'flyers'] as const

/** Which band a level is in, from 0. */
export function bandIndex(key: number): 0 | 1 | 2 | 3 {
  if (key <= 5) return 0
  if (key <= 10) return 1
  return key <= 15 ? 2 : 3
}
export const bandOf = (key: number): Band => bands[bandNames[bandIndex(key)]]

const figure = nullish(union([number(), string()]))

/** What a level is about, as parents read it. */
const levelInfo = looseObject({
  level: string(),
  cambridge_alignment: string(),
  china_school_grade: optionalText,
  /** How many steps the level has: courses, reviews and tests. */
  course_count: optionalNumber,
  core_vocabulary_cumulative: figure,
  core_sentence_patterns_cumulative: figure,
  listening_vocabulary_raw: figure,
  listening_vocabulary_de_duplicated: figure,
  listening_sentence_patterns_cumulative: figure,
  listening_vocabulary_input_cumulative: figure,
  listening_sentence_patterns_input_cumulative: figure,
  competency_description: nullish(
    object({
      phonetics: optionalText,
      listening_and_speaking: optionalText,
      grammar: optionalText,
      topics: optionalText,
    }),
  ),
})
export type LevelInfo = InferOutput<typeof levelInfo>

let levelInfos: Promise<LevelInfo[]> | undefined

/** The list of all levels; the entry of level L stands at L - 1. Read once, and again after a failure. */
export function ensureLevelInfo(): Promise<LevelInfo[]> {
  levelInfos ??= levelList('max')
  levelInfos.catch(() => {
    levelInfos = undefined
  })
  return levelInfos
}

/** The levels of one way to learn: "kiv" has the beginners' five, "talk" the seventeen after them. */
export const loadLevelsOf = (way: 'kiv' | 'talk') => levelList(way)

const curriculum = object({
  curriculum_levels: array(
    looseObject({
      level_number: number(),
      cumulative_vocabulary_count: figure,
      cumulative_sentence_pattern_count: figure,
      cumulative_deduplicated_listening_vocabulary_count: figure,
      listening_sentence_patterns_cumulative: figure,
      cambridge_alignment: optionalText,
      cefr_level: optionalText,
      china_school_grade_reference: textOrEmpty,
      /** The difficulty from 1 to 5, shown as lit stars. */
      difficulty: optionalNumber,
    }),
  ),
})
export type CurriculumLevel = InferOutput<typeof curriculum>['curriculum_levels'][number]

/** The levels of the curriculum; an empty list where it can't be loaded, so that pages show fewer figures. */
export async function loadCurriculumLevels(): Promise<CurriculumLevel[]> {
  const json = await loadList('course_system')
  return json === undefined ? [] : parse(curriculum, json).curriculum_levels
}

const loadList = (name: string) => ResourceCache.instance.loadJson(`assets/x/language/${name}.json`)

async function levelList(name: string): Promise<LevelInfo[]> {
  const json = await loadList(name)
  if (json === undefined) throw new NothingCame(name)
  return parse(array(levelInfo), json)
}
