import { cp, mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { type Level, levels } from '../../backend/content'
import { cardsOf } from '../../backend/model/catalogue'
import { lexicon } from './lexicon'
import { nextSevenDays } from './nextSevenDays'

/** Writes the tables that the app loads: texts from this folder, and the facts of the levels from the curriculum. */
export async function buildLanguage(publicFolder: string): Promise<void> {
  const folder = join(publicFolder, 'assets/x/language')
  const config = join(publicFolder, 'assets/x/config')
  await Promise.all([folder, config].map(path => mkdir(path, { recursive: true })))
  await Promise.all([
    cp(import.meta.dirname, folder, { recursive: true, filter: path => !path.endsWith('.ts') }),
    writeFile(join(folder, 'max.json'), JSON.stringify(levels.map(levelFacts))),
    writeFile(join(folder, 'kiv.json'), JSON.stringify(levels.filter(isForBeginners).map(beginnersLevel))),
    writeFile(join(folder, 'talk.json'), JSON.stringify(levels.filter(level => !isForBeginners(level)).map(talkLevel))),
    writeFile(join(config, '7dayPlan.json'), JSON.stringify(nextSevenDays())),
    writeFile(join(folder, 'lexicon.json'), JSON.stringify(lexicon())),
    writeFile(join(folder, 'course_system.json'), JSON.stringify({ curriculum_levels: curriculumLevels() })),
  ])
}

const isForBeginners = ({ band }: Level) => band === 'enlighten'

/** The facts of a level. Beginners have levels of their own, and after them the numbers begin with "Level 1" again. */
function levelFacts({ id, number, cambridge, schoolGrade, totals, listening, grammar, topics }: Level) {
  return {
    level: `Level ${number}`,
    // The board has room for one short word: "剑桥一级".
    cambridge_alignment: cambridge.split(' ')[0],
    china_school_grade: schoolGrade,
    course_count: cardsOf(id).length,
    core_vocabulary_cumulative: totals.words,
    core_sentence_patterns_cumulative: totals.patterns,
    listening_vocabulary_raw: totals.heardWords,
    listening_vocabulary_de_duplicated: totals.heardWords,
    listening_sentence_patterns_cumulative: totals.heardPatterns,
    competency_description: { listening_and_speaking: listening, grammar, topics },
  }
}

function beginnersLevel(level: Level) {
  const { listening: phonetics, grammar, topics, totals } = level
  return {
    ...levelFacts(level),
    listening_vocabulary_input_cumulative: totals.heardWords,
    listening_sentence_patterns_input_cumulative: totals.heardPatterns,
    competency_description: { phonetics, grammar, topics },
  }
}

const talkLevel = (level: Level) => ({ ...levelFacts(level), cambridge_alignment: level.cambridge })

function curriculumLevels() {
  return levels.map(({ number, cambridge, cefr, schoolGrade, difficulty, totals }) => ({
    level_number: number,
    cumulative_vocabulary_count: totals.words,
    cumulative_sentence_pattern_count: totals.patterns,
    cumulative_deduplicated_listening_vocabulary_count: totals.heardWords,
    listening_sentence_patterns_cumulative: totals.heardPatterns,
    cambridge_alignment: cambridge,
    cefr_level: cefr,
    china_school_grade_reference: schoolGrade,
    difficulty,
  }))
}
