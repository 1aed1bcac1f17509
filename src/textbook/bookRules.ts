import type { Book } from './bookApi'

export const gradeNames: readonly string[] = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级']
export const volumeNames: readonly string[] = ['上册', '下册']

/** A grade and a half-year, both from 1. */
export interface HalfYear {
  grade: number
  volume: number
}

const monthOfSchool = 9
const ageOfFirstGrade = 6
const lastOfSchool = 6

/**
 * The half-year of the child's class, by its last book, or by its age where it has had none. School begins in
 * September, and the second half-year in February.
 */
export function halfYearFor(
  birthday: string | undefined,
  today: Date,
  last?: Pick<Book, 'grade' | 'volume'>,
): HalfYear {
  const month = today.getMonth() + 1
  const year = today.getFullYear()
  const volume = month >= monthOfSchool || month === 1 ? 1 : 2
  const lastGrade = gradeNames.indexOf(last?.grade ?? '') + 1
  if (lastGrade) {
    const hasMovedUp = volumeNames.indexOf(last?.volume ?? '') + 1 > volume
    return { grade: Math.min(lastGrade + (hasMovedUp ? 1 : 0), lastOfSchool), volume }
  }
  const schoolYear = month >= monthOfSchool ? year : year - 1
  return { grade: gradeByAge(schoolYear, birthday), volume }
}

/** The grade in the school year that begins in this year; the first one where the birthday isn't known. */
function gradeByAge(schoolYear: number, birthday = ''): number {
  const [bornIn = Number.NaN, bornInMonth = 1] = birthday.split('-').map(part => Number.parseInt(part, 10))
  const age = schoolYear - bornIn - (bornInMonth >= monthOfSchool ? 1 : 0)
  if (Number.isNaN(age)) return 1
  return Math.min(Math.max(age - ageOfFirstGrade + 1, 1), lastOfSchool)
}

export const booksOf = (books: readonly Book[], { grade, volume }: HalfYear): Book[] =>
  books.filter(book => book.grade === gradeNames[grade - 1] && book.volume === volumeNames[volume - 1])

/** The publishers of these books. Short names come first, since several of them fit in a row. */
export const publishersOf = (books: readonly Book[]): string[] =>
  [...new Set(books.flatMap(({ publisher }) => publisher || []))].sort((one, other) => one.length - other.length)

/** The label of a page, such as "P12"; empty where there is none. Some servers send the label, others the number alone. */
export const pageLabel = (page?: string | number | null): string => (page ? `P${page}`.replace('PP', 'P') : '')

/** The path of a book's picture, one for each half-year; undefined for an unknown half-year. */
export function coverOf({ grade, volume }: Pick<Book, 'grade' | 'volume'>): string | undefined {
  const year = gradeNames.indexOf(grade)
  const half = volumeNames.indexOf(volume)
  return year < 0 || half < 0 ? undefined : `img_book_${year + 1}${half + 1}`
}
