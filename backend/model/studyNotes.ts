import { wordsOf } from '../content'
import { packById } from '../words/packs'
import type { Account } from './account'
import { cardById, coursesOf } from './catalogue'
import { challengeDays, challengeNotes } from './challenge'
import { dateText, startOf } from './days'
import { animals } from './experience'
import { unitById } from './textbooks'

/** The study notes of a day: what was done, by kind. Kinds of which nothing was done are left out. */
export function notesOf(child: Account, today: number) {
  const challenge = challengeNotes(child, today)
  return (day: number) => {
    const [, month, date] = dateText(startOf(day)).split(/[- ]/).map(Number)
    return { date: `${month}月${date}日`, data: dataOf(child, day, challenge) }
  }
}

function dataOf(child: Account, day: number, { begun, gems }: ReturnType<typeof challengeNotes>) {
  const log = child.log[day]
  if (!log) return {}
  const inPart = log.begun.filter(id => !log.courses.includes(id))
  const cardsOf = (ids: number[]) => ids.map(cardById).filter(card => card !== undefined)
  const titles = (ids: number[]) => cardsOf(ids).map(({ title }) => title)
  const taught = (ids: number[]) => coursesOf(cardsOf(ids))
  const cardsFor = (ids: string[]) =>
    wordsOf({ wordIds: [...new Set(ids)] }).map(({ en, id }) => ({ word: en, icon: id }))
  const wordsIn = (courses: number[], more: string[]) => {
    const words = cardsFor([...taught(courses).flatMap(({ wordIds }) => wordIds), ...more])
    return words.length ? { words } : undefined
  }
  const sentencesIn = (courses: number[]) => {
    const sentences = taught(courses).flatMap(({ patterns }) => patterns.map(({ en }) => en))
    return sentences.length ? { sentences } : undefined
  }
  return {
    task_continuous_learning: begun.has(day) ? items([`${challengeDays}`]) : undefined,
    task_obtain_gems: items(gems(day) ? [`${gems(day)}`] : []),
    task_core_new_course: items([...titles(log.courses), ...titles(inPart).map(title => `${title}的一部分`)]),
    task_unit_review: items(titles(log.reviews)),
    task_unit_test: items(titles(log.tests)),
    word_new_learn: wordsIn(log.courses, log.newWords),
    sentence_new_learn: sentencesIn(log.courses),
    task_core_review_course: items(titles(log.again)),
    task_core_correction: items(titles(log.corrections)),
    word_review: wordsIn(log.again, log.reviewedWords),
    sentence_review: sentencesIn(log.again),
    task_beat_words_review: items(
      log.stillDue !== undefined && log.reviewedWords.length ? [`${log.stillDue},${log.reviewedWords.length}`] : [],
    ),
    task_beat_words: items(
      Object.entries(log.packs).flatMap(([id, learnt]) => {
        const pack = packById(Number(id), child)?.pack
        return pack ? `${pack.title},${pack.wordIds.length},${learnt}` : []
      }),
    ),
    task_jctb_learning: items(textbookSteps(log.bookModules)),
    task_level_up: items(log.climbed.map(level => `${level},${animals[level - 1]}`)),
  }
}

/** The steps that were done, by unit: "三年级上册 Unit 4,word_learning,follow_read". */
function textbookSteps(keys: string[]): string[] {
  const unitIds = new Set(keys.map(key => Number.parseInt(key, 10)))
  return [...unitIds].flatMap(id => {
    const unit = unitById(id)
    if (!unit) return []
    const { gradeName, volumeName } = unit.book
    const modules = keys.filter(key => key.startsWith(`${id} `)).map(key => key.split(' ')[1]?.toLowerCase())
    return [`${gradeName}${volumeName} Unit ${unit.unit.number}`, ...modules].join()
  })
}

const items = (values: string[]) => (values.length ? { items: values.map(taskValue => ({ taskValue })) } : undefined)
