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
/** The name has a second page, which older registrations and the profile open. */
export type SetupPage = (typeof setupPages)[number] | '/nick_name'

export interface Occasion {
  /** The child has just registered: everything is asked. */
  newUser: boolean
  /** One answer is changed, from the profile. */
  edits: boolean
  /** Something that needs a profile waits for it: after the name comes the birthday. */
  chain: boolean
}

/** The question after this one; nothing after the last: the child returns to where it came from, or begins. */
export function pageAfter(page: SetupPage, { newUser, edits, chain }: Occasion): SetupPage | undefined {
  if (page === '/nick_name') return edits ? undefined : '/Age_stage'
  if (page === '/Sex_stage' && !newUser && edits) return undefined
  if (page === '/Name_stage' && !newUser && !chain) return undefined
  if (page === '/birthday_stage' && !newUser) return undefined
  return setupPages[setupPages.indexOf(page) + 1]
}

export const pageBefore = (page: SetupPage): SetupPage | undefined =>
  page === '/nick_name' ? undefined : setupPages[setupPages.indexOf(page) - 1]

/** The cards of a question, by their names in its layout, and what they stand for. */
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

/** The age that a child of that birthday will choose; nothing where none is known. */
export function ageRangeOn(today: Day, birthday: string | null | undefined): string | undefined {
  const born = Date.parse(birthday ?? '')
  if (Number.isNaN(born)) return undefined
  const { year, month, day } = dayOf(born)
  const hadBirthday = today.month > month || (today.month === month && today.day >= day)
  const age = today.year - year - (hadBirthday ? 0 : 1)
  return ageCards.findLast(([, range]) => age >= Number.parseInt(range, 10))?.[1]
}

/** The ages in a card's text, such as "6-8", or "12" for everybody older. */
export const ageGroup = (ageRange: string) => /^\d+(-\d+)?/.exec(ageRange)?.[0] ?? ''

/** Where the choice of a first level begins: its track, and the level that is proposed. */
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

/** An English name as it is written, whatever the keyboard made of it. */
export function nameIn(text: string): string {
  const letters = text.replaceAll(/[^A-Za-z '-]/g, '').trimStart()
  return letters.slice(0, 12).replace(/^[a-z]/, first => first.toUpperCase())
}

/** The day on which the wheel begins: the one told before, or the day on which a child of seven was born. */
export function birthdayBefore(told: string | null | undefined, today: Day): Day {
  const time = Date.parse(told ?? '')
  return Number.isNaN(time) ? turnedTo(today, { year: today.year - 7 }, today) : dayOf(time)
}

/** The form in which the server keeps a birthday: "2016-05-04 00:00:00.000". */
export function birthdayText({ year, month, day }: Day): string {
  const two = (number: number) => `${number}`.padStart(2, '0')
  return `${year}-${two(month)}-${two(day)} 00:00:00.000`
}
