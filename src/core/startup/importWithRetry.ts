import { fetchOwnFile, MissingFileError } from '../net/fetchContent'
import { retry } from '../net/retry'
import { NothingCame } from '../screens/ScreenState'
import { LostProgram } from './LostProgram'

const imports = new Map<string, Promise<unknown>>()

/**
 * The build puts it around every `import()`, in place of the bundler's own function. A browser never asks again for a
 * script that was lost on its way, but it does for a plain file: what a module needs comes as files, and then starts from
 * the browser's cache. The parts are its scripts and styles.
 */
export async function importWithRetry<Module>(start: () => Promise<Module>, parts: string[] = []): Promise<Module> {
  try {
    await Promise.all(parts.map(loadPart))
  } catch (error) {
    throw error instanceof MissingFileError ? new LostProgram(error.message) : new NothingCame(`${error}`)
  }
  return start().catch(error => {
    throw new LostProgram(`${error}`, { cause: error })
  })
}

function loadPart(part: string): Promise<unknown> {
  const known = imports.get(part)
  if (known) return known
  const address = `/${part}`
  const coming = part.endsWith('.css') ? retry(() => applyStyles(address)) : loadScript(address)
  imports.set(part, coming)
  coming.catch(() => imports.delete(part))
  return coming
}

async function loadScript(address: string): Promise<void> {
  // The service worker caches the scripts, and retries by itself: asking once is enough.
  if (navigator.serviceWorker?.controller) appendLink('modulepreload', address)
  else await fetchOwnFile(address)
}

function appendLink(rel: string, address: string): HTMLLinkElement {
  const link = document.createElement('link')
  link.rel = rel
  link.href = address
  document.head.append(link)
  return link
}

function applyStyles(address: string): Promise<unknown> {
  // Styles that are loaded stay as they are: added once more, they would win over all that came since.
  if (document.querySelector(`link[href="${address}"]`)) return Promise.resolve()
  const link = appendLink('stylesheet', address)
  return new Promise((resolve, reject) => {
    link.onload = resolve
    link.onerror = () => {
      link.remove()
      reject(new Error(`${address} is lost`))
    }
  })
}
