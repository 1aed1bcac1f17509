import { clock } from './clock'
import { freeWhenFull, retryWhenFull } from './fullDevice'
import { debugLog } from './log'

export type Bytes = Uint8Array<ArrayBuffer>

export interface CachedFile {
  key: string
  /** The address from which the file came. */
  address: string
  validUntil: number
  /** Gives a copy of the content, which the reader may change. */
  bytes(): Promise<Bytes>
  /** The content as a blob, for films and long sounds. */
  blob(): Promise<Blob>
}

interface FileCacheSettings {
  staleAfterDays: number
  mostFiles: number
}

const mostBytesHeld = 100_000_000

/**
 * Keeps files between runs, each under a key. They lie in the browser's cache storage, which the browser may clear when
 * the device runs out of room; without that storage they last as long as the page.
 */
export class FileCache {
  private readonly files = new Map<string, CachedFile>()
  /** The latest files that the device had no room for, with their sizes. */
  private readonly unwritten = new Map<CachedFile, number>()
  private opened?: Promise<Cache | undefined>
  private trimmed = false

  constructor(
    private readonly name: string,
    private readonly settings: FileCacheSettings,
  ) {
    freeWhenFull(async () => this.letOldestGo(kept => kept / 4))
  }

  /** The file where this run has already found or written it. */
  inMemory(key: string): CachedFile | undefined {
    return this.files.get(key)
  }

  async find(key: string): Promise<CachedFile | undefined> {
    const inMemory = this.files.get(key)
    if (inMemory) return inMemory
    const storage = await this.storage()
    // Where the storage is damaged, the file counts as missing, and is fetched anew.
    const response = await storage?.match(requestFor(key)).catch(() => undefined)
    if (!storage || !response) return undefined
    const file: CachedFile = {
      key,
      address: decodeURIComponent(response.headers.get('x-address') ?? ''),
      validUntil: Number(response.headers.get('x-valid-until')),
      ...keptIn(storage, key),
    }
    this.files.set(key, file)
    return file
  }

  /** Keeps a file. It can be used at once, and is written while the caller goes on. */
  put(key: string, address: string, content: Bytes): CachedFile {
    const validUntil = clock.now() + this.settings.staleAfterDays * 24 * 3600 * 1000
    const file: CachedFile = {
      key,
      address,
      validUntil,
      bytes: async () => content.slice(),
      blob: async () => new Blob([content]),
    }
    this.files.set(key, file)
    this.write(file, content).catch(error => {
      debugLog(`${key}: ${error}`)
      // Clearing the browser's data removes the storage under an open page; a new one can be had at once.
      this.opened = undefined
      this.holdInMemory(file, content.length)
    })
    return file
  }

  /**
   * Keeps a file in memory, where there is no storage or no room for it: as long as the page lasts, unless all such
   * files together get too large.
   */
  private holdInMemory(file: CachedFile, size: number): void {
    this.unwritten.set(file, size)
    let bytes = 0
    for (const held of this.unwritten.values()) bytes += held
    for (const [oldest, held] of this.unwritten) {
      if (bytes <= mostBytesHeld) return
      bytes -= held
      this.unwritten.delete(oldest)
      if (this.files.get(oldest.key) === oldest) this.files.delete(oldest.key)
    }
  }

  /** Drops a damaged file, which is then fetched anew. */
  forget(key: string): void {
    this.files.delete(key)
    void this.storage().then(storage => storage?.delete(requestFor(key)))
  }

  async forgetAll(fits: (key: string) => boolean): Promise<void> {
    const storage = await this.storage()
    const kept = ((await storage?.keys()) ?? []).map(({ url }) => keyIn(url))
    for (const key of new Set([...this.files.keys(), ...kept])) if (fits(key)) this.forget(key)
  }

  private async write(file: CachedFile, content: Bytes): Promise<void> {
    const storage = await this.storage()
    if (!storage) throw new Error('no storage')
    // Writing waits until the page is idle.
    await new Promise(resolve => requestIdleCallback(resolve, { timeout: 2000 }))
    const tag = await fingerprint(content)
    const kept = await storage.match(requestFor(file.key))
    // The file may have turned out to be damaged meanwhile, or been replaced.
    if (this.files.get(file.key) !== file) return
    if (kept?.headers.get('x-tag') === tag && kept.headers.get('x-address') === encodeURIComponent(file.address)) {
      debugLog('文件已缓存，无需重复拷贝')
    } else {
      const headers = {
        'x-address': encodeURIComponent(file.address),
        'x-tag': tag,
        'x-valid-until': `${file.validUntil}`,
      }
      await retryWhenFull(() => storage.put(requestFor(file.key), new Response(content, { headers })))
      debugLog(`文件已缓存: ${file.address}`)
    }
    // From now on it is read from the disk, so that its bytes needn't stay in memory.
    Object.assign(file, keptIn(storage, file.key))
    // Old files are removed once while the app runs.
    if (this.trimmed) return
    this.trimmed = true
    await this.letOldestGo(kept => kept - this.settings.mostFiles)
  }

  /** Removes the files that were written first, but none that were used since the app began. */
  private async letOldestGo(countOf: (kept: number) => number): Promise<void> {
    const storage = await this.storage()
    const keys = (await storage?.keys()) ?? []
    const unused = keys.filter(({ url }) => !this.files.has(keyIn(url)))
    const count = Math.max(0, Math.ceil(countOf(keys.length)))
    await Promise.all(unused.slice(0, count).map(key => storage?.delete(key)))
  }

  private storage(): Promise<Cache | undefined> {
    this.opened ??= globalThis.caches ? caches.open(this.name).catch(() => undefined) : Promise.resolve(undefined)
    return this.opened
  }
}

function requestFor(key: string): string {
  return `https://files.invalid/${encodeURIComponent(key)}`
}

function keyIn(request: string): string {
  return decodeURIComponent(request.slice(requestFor('').length))
}

/** Reads from the storage each time, since a response can be read only once. */
function keptIn(storage: Cache, key: string): Pick<CachedFile, 'bytes' | 'blob'> {
  const read = async () => (await storage.match(requestFor(key))) ?? new Response()
  return {
    bytes: async () => new Uint8Array(await (await read()).arrayBuffer()),
    blob: async () => (await read()).blob(),
  }
}

/** A hash of the content, which also tells a changed file of the same size. */
export async function fingerprint(content: Bytes): Promise<string> {
  const hash = new Uint8Array(await crypto.subtle.digest('SHA-256', content))
  return Array.from(hash, byte => byte.toString(16).padStart(2, '0')).join('')
}
