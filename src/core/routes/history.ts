import { debugLog } from '@/platform/log'
import type { MainRouter } from './mainRouter'

/**
 * Joins the browser's back, which is also the device's, with the page stack: one entry of the history always lies above
 * the app's own, and whenever the child goes back over it, it is laid there again and the page on top answers.
 */
export function followBack(router: MainRouter): () => void {
  const lay = () => history.pushState({ app: 'page' }, '')
  const back = () => {
    if (router.back()) return lay()
    // Nothing is below the first page: the next back leaves the app.
    debugLog('back on the first page')
    addEventListener('pointerdown', lay, { once: true })
  }
  lay()
  addEventListener('popstate', back)
  return () => removeEventListener('popstate', back)
}

/** In development any page opens by address: "#/rank_stage", with its argument as JSON behind a "?". */
export function locationInAddress(hash: string): { location: string; args: unknown } | undefined {
  if (!hash.startsWith('#/')) return undefined
  const [location = '', query] = hash.slice(1).split(/\?(.*)/s)
  if (!query) return { location, args: undefined }
  try {
    return { location, args: JSON.parse(decodeURIComponent(query)) }
  } catch {
    return { location, args: decodeURIComponent(query) }
  }
}
