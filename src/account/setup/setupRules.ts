import { type Day, dayOf, turnedTo } from '@/ui/wheels/dates'

/** The questions to a new child, in the order in which they are asked. */
const setupPages = [
  '/Sex_stage',
  '/Name_stage',
  '/birthday_stage',
  '/Age_stage',
  '/Englevel_stage',
  '/Purpose_stage',
] as const
/** The page of a question. "/nick_name" is a second page for the name, which older registrations and the profile open. */
export type SetupPage = (typeof setupPages)[number] | '/nick_name'

export interface Occasion {
  /** True for a child that has just registered: all questions are asked. */
  newUser: boolean
  /** True where one answer is changed from the profile. */
  edits: boolean
  /** True where another page waits for the profile: after the name it needs the birthday. */
  chain: boolean
}

/** The page of the next question; undefined after the last one. */
export function pageAfter(page: SetupPage, { newUser, edits, chain }: Occasion): SetupPage | undefined {
  if (page === '/nick_name') return edits ? undefined : '/Age_stage'
  if (page === '/Sex_stage' && !newUser && edits) return undefined
  if (page === '/Name_stage' && !newUser && !chain) return undefined
  if (page === '/birthday_stage' && !newUser) return undefined
  return setupPages[setupPages.indexOf(page) + 1]
}

/** This question and all that follow. */
export function questionsFrom(first: SetupPage, occasion: Occasion): SetupPage[] {
  const pages: SetupPage[] = []
  let page: SetupPage | undefined = first
  while (page) {
    pages.push(page)
    page = pageAfter(page, occasion)
  }
  return pages
}

/** The page of the question that led to this one; undefined for the first one, and where only one is asked. */
export const pageBefore = (page: SetupPage, occasion: Occasion): SetupPage | undefined =>
  setupPages.find(before => pageAfter(before, occasion) === page)

/** The cards for the age, by their names in the layout, each with its answer. */
export const ageCards = [
  ['age_1', '0-3岁'],
  ['age_2', '3-6岁'],
  ['age_3', '6-8岁'],
  ['age_4', '8-12岁'],
  ['age_5', '12岁+'],
] as const
export const abilityCards = [
  ['level_1', '零基础'],
  ['level_2', '能认读少量单词及常用问答句'],
  ['level_3', '能听懂并复述3~5句简短小故事'],
  ['level_4', '能进行1~2分钟的简单口语输出'],
] as const
const schoolPurpose = '校内巩固'
export const purposeCards = [
  ['purpose_1', '开口说英语'],
  ['purpose_2', schoolPurpose],
  ['purpose_3', '多背单词'],
] as const

/** The age that belongs to a birthday, as one of the cards' answers; undefined where it isn't known. */
export function ageRangeOn(today: Day, birthday: string | null | undefined): string | undefined {
  const born = Date.parse(birthday ?? '')
  if (Number.isNaN(born)) return undefined
  const { year, month, day } = dayOf(born)
  const hadBirthday = today.month > month || (today.month === month && today.day >= day)
  const age = today.year - year - (hadBirthday ? 0 : 1)
  return ageCards.findLast(([, range]) => age >= Number.parseInt(range, 10))?.[1]
}

/** The ages in a card's text, such as "6-8", or "12" for all older children. */
export const ageGroup = (ageRange: string) => /^\d+(-\d+)?/.exec(ageRange)?.[0] ?? ''

/** The track and the level that are proposed to a new child. */
export function learnStart(ageGroup: string, purpose: string): [track: number, level: number] {
  if (purpose === schoolPurpose) return [3, 1]
  return ageGroup === '0-3' || ageGroup === '3-6' ? [1, 1] : [2, 1]
}

const names = {
  girl: ['Lily', 'Emma', 'Anna', 'Mia', 'Lucy', 'Amy', 'Grace', 'Ruby', 'Alice', 'Zoe'],
  boy: ['Tom', 'Jack', 'Leo', 'Ben', 'Sam', 'Max', 'Oscar', 'Henry', 'Lucas', 'Eric'],
}

/** Names to propose: short, easy to say, and no words that the child will learn. */
export const namesFor = (sex: unknown): readonly string[] => (sex === 'boy' ? names.boy : names.girl)

/** Makes an English name of a typed text: at most 12 letters and signs, with a capital at the beginning. */
export function nameIn(text: string): string {
  const letters = text.replaceAll(/[^A-Za-z '-]/g, '').trimStart()
  return letters.slice(0, 12).replace(/^[a-z]/, first => first.toUpperCase())
}

/** The day at which the wheel begins: the child's known birthday, or that of a child who is seven today. */
export function birthdayBefore(birthday: string | null | undefined, today: Day): Day {
  const time = Date.parse(birthday ?? '')
  return Number.isNaN(time) ? turnedTo(today, { year: today.year - 7 }, today) : dayOf(time)
}

/** A birthday in the server's form, such as "2016-05-04 00:00:00.000". */
export function birthdayText({ year, month, day }: Day): string {
  const two = (number: number) => `${number}`.padStart(2, '0')
  return `${year}-${two(month)}-${two(day)} 00:00:00.000`
}
