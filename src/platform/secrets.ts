import { retryWhenFull } from './fullDevice'
import { inTurn } from './inTurn'
import { print } from './log'

/** Stores texts that mustn't be readable in the device's plain storage, such as sign-in tokens and the child's record. */
interface Secrets {
  get(name: string): Promise<string | undefined>
  set(name: string, value: string): Promise<void>
  /** Stores all values or none of them, even where the app ends suddenly. */
  setAll(values: Record<string, string>): Promise<void>
  remove(name: string): Promise<void>
  /** Removes all secrets whose names begin with this text. */
  removeAll(start: string): Promise<void>
}

/** An encrypted text, and the random number that its encryption began with. */
interface Sealed {
  iv: Uint8Array<ArrayBuffer>
  bytes: ArrayBuffer
}

/**
 * Stores the secrets in IndexedDB, encrypted. The key is stored there too, but as a `CryptoKey` that the browser never
 * gives out, so that a copy of the storage can't be read.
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
      const sealed = new Map<string, Sealed>()
      for (const [name, value] of Object.entries(values)) sealed.set(name, await this.seal(value))
      const write = (store: IDBObjectStore) => {
        for (const [name, secret] of sealed) store.put(secret, `secret:${name}`)
        return undefined
      }
      await retryWhenFull(() => this.inStore('readwrite', write))
    })
  }

  remove(name: string): Promise<void> {
    return this.change(() => this.inStore('readwrite', store => store.delete(`secret:${name}`)))
  }

  removeAll(start: string): Promise<void> {
    return this.change(() => {
      const names = IDBKeyRange.bound(`secret:${start}`, `secret:${start}\uffff`)
      return this.inStore('readwrite', store => store.delete(names))
    })
  }

  /**
   * Changes the store, one change after the other: encryption takes a moment, and a value that is removed meanwhile
   * mustn't come back.
   */
  private async change(change: () => Promise<unknown>): Promise<void> {
    await inTurn('secrets', change)
  }

  private async seal(text: string): Promise<Sealed> {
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
      this.opened = undefined
      // Where the store was cleared, the key is gone as well.
      this.madeKey = undefined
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

/** How long opening the store may take, in milliseconds: a damaged browser profile never answers. */
const timeoutMs = 10_000

/**
 * Opens the store. `lose` is called where the browser closes it, as some do while the app is out of sight: the next use
 * then opens it again.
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

function isSealed(value: unknown): value is Sealed {
  return typeof value === 'object' && value !== null && 'iv' in value && 'bytes' in value
}

export const secrets: Secrets = new BrowserSecrets()
