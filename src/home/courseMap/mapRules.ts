import { isStudied } from '@/core/study/studyApi'
import { isCurrent, isLocked } from '../course/cardRules'
import type { MapItem } from './mapApi'

export const lastMapLevel = 17

/** A course, or what closes a unit: its review, and its test where there is one. */
export type MapPage = { kind: 'course'; items: [MapItem] } | { kind: 'unit'; items: [MapItem, MapItem?] }

/** The pages of a level: one for each course, and after the courses of a unit one for what closes it. */
export function pagesOf(items: readonly MapItem[]): MapPage[] {
  const pages: MapPage[] = []
  let closing: MapItem[] = []
  for (const item of items) {
    if (item.type === 'course') {
      pages.push(...closingPages(closing), { kind: 'course', items: [item] })
      closing = []
    } else {
      closing.push(item)
    }
  }
  return [...pages, ...closingPages(closing)]
}

const closingKinds = ['review', 'quiz']

/** What closes a unit comes in pairs; where one is left over, it is of a kind that this app doesn't know. */
function closingPages(closing: readonly MapItem[]): MapPage[] {
  const known = closing.filter(({ type }) => closingKinds.includes(type ?? ''))
  const inPairs = closing.length % 2 ? known : closing
  const pages: MapPage[] = []
  for (let index = 0; index < inPairs.length; index += 2) {
    const [review, test] = inPairs.slice(index, index + 2)
    if (!review) continue
    if (test) pages.push({ kind: 'unit', items: [asKind(review, 'review'), asKind(test, 'quiz')] })
    else pages.push({ kind: 'unit', items: [review] })
  }
  return pages
}

const asKind = (item: MapItem, type: 'review' | 'quiz'): MapItem => ({ ...item, type })

/**
 * Adds why an item is locked, since the server only says that it is: it waits for the one before it, or else for
 * another day.
 */
export function withReasons(items: readonly MapItem[], isFullToday: boolean): MapItem[] {
  const next = items.findIndex(item => !isStudied(item))
  return items.map((item, index) => {
    const reason = isFullToday && index === next ? 'FULL_TODAY' : 'PRE_UNFINISH'
    return isLocked(item) ? { ...item, lockStatus: `LOCKED_${reason}` } : item
  })
}

/** The place at which the map of a level opens. */
export interface MapPlace {
  courseId?: number
  /** The number of a page; -1 is the last one. */
  courseCursor?: number
}

/**
 * The place of the page that opens first: that of a course, or one by its number; without either, the latest course, or
 * what comes next after it.
 */
export function firstPage(pages: readonly MapPage[], { courseId, courseCursor }: MapPlace, latest?: number): number {
  const pageOf = (course?: number) =>
    Math.max(
      0,
      pages.findIndex(({ items }) => items.some(item => item?.courseId === course)),
    )
  if (courseId !== undefined) return pageOf(courseId)
  const last = Math.max(0, pages.length - 1)
  if (courseCursor !== undefined) return courseCursor < 0 ? last : Math.min(courseCursor, last)
  const known = pageOf(latest)
  const next = pages.findIndex(({ items }, index) => index >= known && items.some(item => item && isCurrent(item)))
  return next < 0 ? known : next
}

const isPageDone = ({ kind, items }: MapPage) =>
  kind === 'unit'
    ? items.every(item => item?.courseStatus === 'DONE')
    : ['COURSE_DONE', 'REVIEW_DONE'].includes(items[0].courseStatus)

const isPageAtStart = ({ items }: MapPage) => items.at(-1)?.courseStatus === 'START'

/** The arrows that lead on from a page: "next" invites the child to the course that comes now. */
export function arrowsOf(pages: readonly MapPage[], index: number) {
  const page = pages[index]
  const following = pages[index + 1]
  const level = page?.items[0].levelId ?? 1
  const isNext = page && following && isPageDone(page) && isPageAtStart(following)
  const leadsOn = following !== undefined || level < lastMapLevel
  const plain = leadsOn ? 'plain' : undefined
  return { previous: index > 0 || level > 1, following: isNext ? 'next' : plain } as const
}
