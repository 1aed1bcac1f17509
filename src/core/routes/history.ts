import { notices } from '../notices'
import { cutAt } from '../texts'
import type { MainRouter } from './mainRouter'

/**
 * Joins the browser's back, which is also the device's, with the page stack: one entry of the history always lies above
 * the app's own, and whenever the child goes back over it, it is laid there again and the page on top answers.
 */
export function followBack(router: Pick<MainRouter, 'back'>): () => void {
  const lay = () => history.pushState({ app: 'page' }, '')
  const back = () => (router.back() ? lay() : exitOnSecondBack(lay))
  lay()
  addEventListener('popstate', back)
  return () => removeEventListener('popstate', back)
}

/** Leaves the app when the child goes back from the first page twice within two seconds. */
function exitOnSecondBack(stay: () => void): void {
  notices.toast('再按一次退出')
  const stayAfterAll = () => {
    clearTimeout(timer)
    removeEventListener('pointerdown', stayAfterAll)
    stay()
  }
  const timer = setTimeout(stayAfterAll, 2000)
  // A touch on the page means that the child stays.
  addEventListener('pointerdown', stayAfterAll)
}

/** The page in the address, for development: "#/rank_stage", with its argument as JSON behind a "?". */
export function locationInAddress(hash: string): { location: string; args: unknown } | undefined {
  if (!hash.startsWith('#/')) return undefined
  const [location, query] = cutAt(hash.slice(1), '?')
  if (!query) return { location, args: undefined }
  try {
    return { location, args: JSON.parse(decodeURIComponent(query)) }
  } catch {
    return { location, args: decodeURIComponent(query) }
  }
}
