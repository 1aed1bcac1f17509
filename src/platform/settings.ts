/*
 * Keeps settings in a map that answers the reads, and copies each change as JSON into a browser
 * store. The map is filled once, on construction, so later changes from another tab aren't seen.
 */
import { print } from './log'

/** Stores the app's settings over restarts. They aren't encrypted: secrets belong into `secrets`. */
export interface SettingsStore {
  getText(key: string): string | undefined
  getNumber(key: string): number | undefined
  getFlag(key: string): boolean | undefined
  set(key: string, value: string | number | boolean): void
  remove(key: string): void
  clear(): void
  keys(): string[]
}

const prefix = 'setting:'

/**
 * The settings in the browser's storage. Where that is full or forbidden, values are kept in memory until the page
 * closes.
 */
class BrowserSettings implements SettingsStore {
  private readonly values = new Map<string, unknown>()

  constructor(private readonly store: Storage | undefined) {
    if (!store) return
    for (let index = 0; index < store.length; index++) {
      const key = store.key(index)
      if (key?.startsWith(prefix)) this.read(key)
    }
  }

  getText(key: string): string | undefined {
    const value = this.values.get(key)
    // A value of another type counts as absent: after `set('volume', 1)`, `getText('volume')`
    // gives undefined.
    return typeof value === 'string' ? value : undefined
  }

  getNumber(key: string): number | undefined {
    const value = this.values.get(key)
    return typeof value === 'number' ? value : undefined
  }

  getFlag(key: string): boolean | undefined {
    const value = this.values.get(key)
    return typeof value === 'boolean' ? value : undefined
  }

  set(key: string, value: string | number | boolean): void {
    // The map changes first, so the new value holds even where the write fails.
    this.values.set(key, value)
    // JSON keeps the type over a restart: the number 1 is stored as 1, the text "1" with its
    // quotes.
    this.write(() => this.store?.setItem(prefix + key, JSON.stringify(value)), key)
  }

  remove(key: string): void {
    this.values.delete(key)
    this.write(() => this.store?.removeItem(prefix + key), key)
  }

  clear(): void {
    // `keys` returns a copy, so removing entries can't disturb the loop. Entries without the
    // prefix stay in the store.
    for (const key of this.keys()) this.remove(key)
  }

  keys(): string[] {
    return [...this.values.keys()]
  }

  private read(key: string): void {
    try {
      // "setting:volume" becomes "volume" in the map.
      this.values.set(key.slice(prefix.length), JSON.parse(this.store?.getItem(key) ?? 'null'))
    } catch {
      print(`setting ${key.slice(prefix.length)} is broken and left out`)
    }
  }

  private write(change: () => void, key: string): void {
    try {
      change()
    } catch (error) {
      print(`setting ${key} is kept in memory only: ${error}`)
    }
  }
}

function browserStore(): Storage | undefined {
  // Merely reading `localStorage` can throw where storage is forbidden.
  try {
    return globalThis.localStorage
  } catch {
    return undefined
  }
}

export const appSettings: SettingsStore = new BrowserSettings(browserStore())

/**
 * Each call builds a separate map: two results over one store don't see each other's later
 * changes.
 */
export function settingsIn(store: Storage | undefined): SettingsStore {
  return new BrowserSettings(store)
}
