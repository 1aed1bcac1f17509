import type { PatchUpdater } from './app'
import { retryWhenFull } from './fullDevice'
import { hostChannel } from './hostChannel'
import { network } from './network'

/**
 * Which of the app's files are downloaded in advance: those that the child has used, also those that all pages share,
 * or all with music and films.
 */
export type Extent = 'seen' | 'shared' | 'whole'

/** The requests of a page to the service worker. */
export interface OwnFilesCalls {
  /** The number of the worker's release. */
  release(): Promise<number>
  /** Downloads some more of the app's files, first those that the page has used. True while there are more. */
  bringMore(usedPaths: string[], extent?: Extent): Promise<boolean>
  /** Activates the release that waits. False where another window still uses the old one. */
  takeOver(): Promise<boolean>
}

/**
 * The app's own files, which a service worker keeps on the device. Only a built app has one, since files change all the
 * time during development. An installed package contains its files, and is updated by its shop.
 */
class OwnFiles implements PatchUpdater {
  async current(): Promise<number | undefined> {
    const running = (await this.registered())?.active
    return running ? ask(running, 'release') : undefined
  }

  async check() {
    const registration = await this.registered()
    if (!registration) return 'unavailable'
    // Without an active worker, the first release is still being installed: it is no newer than the page.
    if (!registration.active) return 'upToDate'
    await registration.update()
    return registration.installing || registration.waiting ? 'outdated' : 'upToDate'
  }

  async install(): Promise<void> {
    const coming = (await this.registered())?.installing
    if (!coming) return
    await new Promise<void>((resolve, reject) => {
      coming.addEventListener('statechange', () => {
        if (coming.state === 'redundant') reject(new Error('the new release did not come whole'))
        else resolve()
      })
    })
  }

  /** Activates the newest release. False where another window still uses the old one. */
  async letNewestStart(): Promise<boolean> {
    const waiting = (await this.registered())?.waiting
    if (!waiting) return true
    const changed = new Promise(resolve => {
      navigator.serviceWorker.addEventListener('controllerchange', resolve, { once: true })
    })
    const takesOver = await ask(waiting, 'takeOver')
    if (takesOver) await changed
    return takesOver
  }

  /** Downloads some more files. True while there are more. */
  async bringMore(): Promise<boolean> {
    if (!(await this.registered())) return false
    const { active } = await navigator.serviceWorker.ready
    const used = performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname)
    return active ? retryWhenFull(() => ask(active, 'bringMore', used, this.extent)) : false
  }

  private readonly isFirstVisit = !globalThis.navigator?.serviceWorker?.controller
  private get extent(): Extent {
    if (network.cost === 'metered') return 'seen'
    return network.cost === 'free' && !this.isFirstVisit ? 'whole' : 'shared'
  }

  private registration?: Promise<ServiceWorkerRegistration | undefined>
  private registered(): Promise<ServiceWorkerRegistration | undefined> {
    const isPackage = hostChannel.appProcess !== undefined
    const workers = import.meta.env.PROD && !isPackage ? globalThis.navigator?.serviceWorker : undefined
    this.registration ??= Promise.resolve(workers?.register('/serviceWorker.js', { updateViaCache: 'none' })).catch(
      error => {
        // The network may have failed: the next call registers the worker again.
        this.registration = undefined
        throw error
      },
    )
    return this.registration
  }
}

function ask<Name extends keyof OwnFilesCalls>(
  worker: ServiceWorker,
  call: Name,
  paths: string[] = [],
  extent?: Extent,
): Promise<Awaited<ReturnType<OwnFilesCalls[Name]>>> {
  const { port1, port2 } = new MessageChannel()
  worker.postMessage({ call, paths, extent }, [port2])
  return new Promise((resolve, reject) => {
    port1.onmessage = ({ data }) => {
      if (!('failure' in data)) return resolve(data.value)
      const [name, ...words] = data.failure.split(': ')
      reject(Object.assign(new Error(words.join(': ')), { name }))
    }
  })
}

// By default the browser remembers only 250 downloads, fewer than a device needs up to the first home page.
globalThis.performance?.setResourceTimingBufferSize?.(1000)

export const ownFiles = new OwnFiles()
