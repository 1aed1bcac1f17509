import type { PatchUpdater } from './app'
import { retryWhenFull } from './fullDevice'
import { hostChannel } from './hostChannel'
import { network } from './network'

/** How much is fetched ahead: only what the child has seen, also what all pages share, or music and films, too. */
export type Extent = 'seen' | 'shared' | 'whole'

/** What a page asks the service worker. */
export interface OwnFilesCalls {
  /** The number of the worker's release. */
  release(): Promise<number>
  /** Fetches some more of the app's files, first those that the page has used. True while there are more. */
  bringMore(usedPaths: string[], extent?: Extent): Promise<boolean>
  /** Lets the waiting release replace the one that runs. False where another window still uses that. */
  takeOver(): Promise<boolean>
}

/**
 * The app's own files, which a service worker keeps on the device. Only a built app has one: while somebody develops,
 * files change all the time. An installed package brings them along, and a newer one comes through the shops.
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

  /** Lets the newest release start. False where it has to wait for another window. */
  async letNewestStart(): Promise<boolean> {
    const waiting = (await this.registered())?.waiting
    if (!waiting) return true
    const changed = new Promise(resolve => {
      navigator.serviceWorker.addEventListener('controllerchange', resolve, { once: true })
    })
    return (await ask(waiting, 'takeOver')) && Boolean(await changed)
  }

  /** Fetches some more files. True while there are more. */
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
        // The line may have broken: the next call registers the worker again.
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
      const [name, message] = data.failure.split(/: (.*)/s)
      reject(Object.assign(new Error(message), { name }))
    }
  })
}

// By itself the browser remembers only 250 files: fewer than a device loads on the way to the first home page.
globalThis.performance?.setResourceTimingBufferSize?.(1000)

export const ownFiles = new OwnFiles()
