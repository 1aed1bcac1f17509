import { retryWhenFull } from './fullDevice'
import { inTurn } from './inTurn'
import { print } from './log'

/** Texts that nobody may read from the device's plain storage: sign-in tokens and the child's record. */
export interface Secrets {
  get(name: string): Promise<string | undefined>
  set(name: string, value: string): Promise<void>
  /** Stores all values or none, however suddenly the app ends. */
  setAll(values: Record<string, string>): Promise<void>
  remove(name: string): Promise<void>
  /** Removes the secrets whose names begin like this. */
  removeAll(start: string): Promise<void>
}

/**
 * Every secret lies encrypted in IndexedDB. Its key lies there too, but as a `CryptoKey` that the browser never hands
 * out: a copy of the storage, or a script that reads it, holds nothing readable.
 */
class BrowserSecrets implements Secrets {
  private opened?: Promise<IDBDatabase>
  private madeKey?: Promise<CryptoKey>

  async get(name: string): Promise<string | undefined> {
    const sealed = await this.inStore('readonly', store => store.get(`secret:${name}`))
    if (!isSealed(sealed)) return undefined
    try {
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await this.key(), sealed.bytes)
      return new TextDecoder().decode(plain)
    } catch {
      print(`secret ${name} can't be opened and is left out`)
      return undefined
    }
  }

  set(name: string, value: string): Promise<void> {
    return this.setAll({ [name]: value })
  }

  setAll(values: Record<string, string>): Promise<void> {
    return this.change(async () => {
      const sealed = await Promise.all(
        Object.entries(values).map(async ([name, value]) => ({ name, ...(await this.seal(value)) })),
      )
      const write = (store: IDBObjectStore) =>
        sealed.map(({ name, ...secret }) => store.put(secret, `secret:${name}`)).at(-1)
      await retryWhenFull(() => this.inStore('readwrite', write))
    })
  }

  remove(name: string): Promise<void> {
    return this.change(() => this.inStore('readwrite', store => store.delete(`secret:${name}`)))
  }

  removeAll(start: string): Promise<void> {
    const names = () => IDBKeyRange.bound(`secret:${start}`, `secret:${start}\uffff`)
    return this.change(() => this.inStore('readwrite', store => store.delete(names())))
  }

  /**
   * Changes the store, one change after the other. Encrypting takes a moment, and what is removed meanwhile must not
   * come back.
   */
  private async change(change: () => Promise<unknown>): Promise<void> {
    await inTurn('secrets', change)
  }

  private async seal(text: string): Promise<{ iv: Uint8Array; bytes: ArrayBuffer }> {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await this.key(), new TextEncoder().encode(text))
    return { iv, bytes }
  }

  private key(): Promise<CryptoKey> {
    this.madeKey ??= this.findKey().catch(error => {
      this.madeKey = undefined
      throw error
    })
    return this.madeKey
  }

  private async findKey(): Promise<CryptoKey> {
    const stored = await this.inStore('readonly', store => store.get('key'))
    if (stored instanceof CryptoKey) return stored
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
    // Two tabs may make a key at once: the first to store it wins, and both read what is stored.
    await this.inStore('readwrite', store => store.add(fresh, 'key')).catch(() => {})
    const kept = await this.inStore('readonly', store => store.get('key'))
    return kept instanceof CryptoKey ? kept : fresh
  }

  private open(): Promise<IDBDatabase> {
    this.opened ??= openDatabase(() => {
      // When the store was cleared, its key is gone as well.
      this.opened = this.madeKey = undefined
    })
    return this.opened
  }

  private async inStore(
    mode: IDBTransactionMode,
    ask: (store: IDBObjectStore) => IDBRequest | undefined,
  ): Promise<unknown> {
    const database = await this.open().catch(() => this.open())
    const transaction = database.transaction('secrets', mode)
    const request = ask(transaction.objectStore('secrets'))
    return new Promise((resolve, reject) => {
      transaction.oncomplete = () => resolve(request?.result)
      transaction.onabort = () => reject(transaction.error ?? request?.error)
    })
  }
}

/** How long opening may take: a damaged browser profile never answers. */
const timeoutMs = 10_000

/**
 * Opens the store. Some browsers close it while the app is out of sight, and a busy device may fail to open it: then it
 * is opened anew.
 */
function openDatabase(lose: () => void): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('secrets', 1)
    setTimeout(() => {
      request.onsuccess = lose
      reject(new Error('the store for secrets gives no answer'))
    }, timeoutMs)
    request.onupgradeneeded = () => request.result.createObjectStore('secrets')
    request.onsuccess = () => {
      request.result.onclose = lose
      resolve(request.result)
    }
    request.onerror = () => {
      lose()
      reject(request.error)
    }
  })
}

function isSealed(value: unknown): value is { iv: Uint8Array<ArrayBuffer>; bytes: ArrayBuffer } {
  return typeof value === 'object' && value !== null && 'iv' in value && 'bytes' in value
}

export const secrets: Secrets = new BrowserSecrets()
