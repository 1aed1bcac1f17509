import { goToRoute, mainRouter, popCurrentPage } from '@/core/routes/mainRouter'

const classPages = [
  '/school_name',
  '/grade_select',
  '/classes_select',
  '/username_select',
  '/join_classes',
  '/class_rank',
  '/fix_name',
]

/** Closes all pages of the class, so that the child is back where it came from. */
export function returnToUnitPage(): void {
  const { pages } = mainRouter().stack
  const before = pages.findLastIndex(({ content }) => !classPages.includes(content.name))
  if (before < 0) {
    goToRoute('/open_units')
    return
  }
  const pagesAbove = pages.length - 1 - before
  for (let closed = 0; closed < pagesAbove; closed++) popCurrentPage()
}
