import type { Account } from './account'
import { type Card, cards, cardsOf, coursesOf, isAdvanced, levelIdOf, pageOf } from './catalogue'
import { earnings } from './ledger'
import { currentAdventure, currentCard, isDone, lockStatus, openSince, planLock, studiedStages } from './progress'
import { sumOf } from './stars'

/** How far a course is, and what is needed to play it. */
export function courseRecord(child: Account, card: Card) {
  const { id, level, type, title, number, courseNumber, stages } = card
  const studied = studiedStages(child, card)
  return {
    courseId: id,
    lessonId: type === 'enlighten' ? id : null,
    stuCourseId: studied ? id : null,
    pageNo: pageOf(card),
    type,
    title,
    level: level.band,
    levelId: levelIdOf(level.id),
    courseNumber,
    courseNo: number,
    unitLessonId: number,
    stageStar: starRow(child, card),
    sumStage: stages,
    studiedStage: studied,
  }
}

/** A course's record with its unit, its cover, and whether it is open. */
export const cardRecord = (child: Account, card: Card, now: number) => ({
  ...courseRecord(child, card),
  unitNo: card.unit,
  cover: coverPath(card),
  lockStatus: lockStatus(child, card, now),
})

const steps = ['START', 'PREVIEW_DONE', 'COURSE_DONE']

/** A card as the course map shows it: how far it is in one word, and its stars once there is a whole one. */
export function mapRecord(child: Account, card: Card, now: number) {
  const { courseId, stuCourseId, pageNo, type, level, levelId, courseNumber, courseNo, stageStar } = courseRecord(
    child,
    card,
  )
  return {
    courseId,
    stuCourseId,
    pageNo,
    type,
    level,
    levelId,
    courseNumber,
    courseNo,
    unitNo: card.unit,
    courseStatus: mapStatus(child, card, now),
    star: stageStar.filter(star => star === 1).length || null,
  }
}

function mapStatus(child: Account, card: Card, now: number): string {
  if (lockStatus(child, card, now).startsWith('LOCKED')) return 'LOCKED'
  if (card.course) return steps[studiedStages(child, card)] ?? 'REVIEW_DONE'
  return isDone(child, card) ? 'DONE' : 'START'
}

/** A card as the course board shows it: courses are counted through all levels, with room for thirty in each. */
export function boardRecord(child: Account, card: Card, now: number) {
  const { courseId, stuCourseId, pageNo, type, title, level, courseNumber, studiedStage, sumStage } = courseRecord(
    child,
    card,
  )
  return {
    courseId,
    stuCourseId,
    pageNo,
    type,
    title,
    level,
    courseNumber,
    courseNo: card.course ? 30 * (card.level.number - 1) + 3 * (card.unit - 1) + card.number : null,
    progressStatus: boardStatus(child, card, now),
    progressBar: Math.round((100 * studiedStage) / sumStage),
    isStudying: card.id === currentCard(child)?.id ? 'Y' : 'N',
    /** The words of a course are known after their game, or once its task has been told. */
    finishBeatWords: studiedStage > 0 || child.games.warmedUp.includes(card.id) ? 'Y' : 'N',
  }
}

const boardSteps = ['CAN_START', 'COURSE_IN_PROGRESS', 'COURSE_DONE']

function boardStatus(child: Account, card: Card, now: number): string {
  if (lockStatus(child, card, now).startsWith('LOCKED')) return 'locked'
  if (isDone(child, card)) return 'done'
  return boardSteps[studiedStages(child, card)] ?? 'done'
}

const coverPath = ({ level, courseNumber }: Card): string =>
  `courses/scenes/taskcard_${level.band}_${courseNumber}_1.webp`

/** The stars of a card: one for each stage. A review and a quiz have one stage, and three stars for how well it went. */
function starRow(child: Account, card: Card): number[] {
  const stars = child.courses[card.id]?.stars ?? []
  if (card.stages > 1) return Array.from({ length: card.stages }, (_, index) => stars[index] ?? 0)
  const [star] = stars
  return star === undefined ? [0, 0, 0] : [1, star >= 0.5 ? 1 : 0, star === 1 ? 1 : 0]
}

/** The last number that a beginners' lesson can have. */
const allAdventures = 150

/** How many words and sentences the child has learnt in finished courses, textbooks and word games, each counted once. */
export function learntBy(child: Account): { words: number; sentences: number } {
  const done = coursesOf(cards.filter(card => isDone(child, card)))
  const taught = Object.values(child.log).flatMap(({ newWords }) => newWords)
  return {
    words: new Set([...done.flatMap(({ wordIds }) => wordIds), ...taught]).size,
    sentences: new Set(done.flatMap(({ patterns }) => patterns.map(({ en }) => en))).size,
  }
}

export function studyCounts(child: Account, now: number) {
  const lesson = currentAdventure(child)
  const { words: cardCount, sentences: sentenceCount } = learntBy(child)
  return {
    studentId: child.id,
    levelId: lesson.level.id,
    lessonId: lesson.id,
    maxLessonId: lesson.id,
    available: !planLock(child, now),
    ramainTask: cardsOf(lesson.level.id).filter(card => !isDone(child, card)).length,
    cardCount,
    sentenceCount,
    cardGameAmount: 0,
    audioCount: Object.keys(child.stories).length,
    fmAmount: isAdvanced(child.level) ? allAdventures : lesson.id - 1,
    pictureBookCount: Object.keys(child.books).length,
  }
}

export const stageId = (lesson: Card, stage: number): number => lesson.id * 10 + stage

export function unitRecord(child: Account, lessons: Card[], now: number) {
  const { level, unit } = lessons[0]!
  return {
    levelId: level.id,
    unitId: level.id * 10 + unit,
    unitLessonId: unit,
    unitTitle: `Unit ${unit}`,
    lessonList: lessons.map(card => lessonRecord(child, card, now)),
  }
}

export function lessonRecord(child: Account, card: Card, now: number) {
  const words = card.course?.wordIds.length ?? 0
  return {
    id: card.id,
    lessonId: card.id,
    levelId: card.level.id,
    unitId: card.level.id * 10 + card.unit,
    unitLessonId: card.number,
    unitTitle: `Unit ${card.unit}`,
    title: card.title,
    cover: coverPath(card),
    isTest: false,
    openDate: openSince(child, card, now),
    sumStage: card.stages,
    stage: studiedStages(child, card),
    wordCount: words,
    totalWordCount: words,
    sentenceCount: card.course?.patterns.length ?? 0,
    /** Only a lesson that must wait for other lessons has no result. */
    stuLesson: lockStatus(child, card, now) === 'LOCKED_PRE_UNFINISH' ? null : lessonResult(child, card),
  }
}

/** How many stars a lesson has, whatever the number of its stages. */
const fullScore = 4

export function lessonResult(child: Account, card: Card) {
  const { stars = [] } = child.courses[card.id] ?? {}
  const share = sumOf(stars) / card.stages
  const wasOpened = card.id in child.courses || child.latestCourse === card.id
  return {
    id: card.id,
    lessonId: card.id,
    stage: stars.length,
    status: wasOpened ? 1 : 0,
    score: Math.round(2 * fullScore * share) / 2,
    hls: isDone(child, card) ? earnings.card.gems : 0,
    stuLessonStages: stars.map((star, index) => ({ stageId: stageId(card, index + 1), score: star })),
  }
}
