import type { FileWork } from './fileWorker'
import { retryWhenFull } from './fullDevice'
import { splitPath } from './splitPath'
import { WorkerCalls } from './WorkerCalls'

export interface Expected {
  /** MD5 of the content, in hexadecimal. */
  hash?: string
  /** The size in bytes. */
  size?: number
}

/**
 * The app's own folders on the device. A path is "/Preview/12/otter.webp". A file that is found is whole: it gets its
 * name only after it was written and checked.
 */
interface DeviceFiles {
  find(path: string): Promise<File | undefined>
  namesIn(folder: string): Promise<Set<string>>
  /**
   * Downloads a file in the place of an earlier one. Where the hash is known, it goes on with the part that an earlier
   * attempt has left.
   */
  download(address: string, path: string, expected?: Expected): Promise<void>
  write(path: string, content: Blob): Promise<void>
  /** Removes a file, or a folder with all that is in it. Nothing happens where there is none. */
  remove(path: string): Promise<void>
  /** Removes a quarter of the folders in this one, the oldest first, but none that were used since the app began. */
  removeOldest(path: string): Promise<void>
}

const work = new WorkerCalls<FileWork>(
  () => new Worker(new URL('./fileWorker.ts', import.meta.url), { type: 'module', name: 'files' }),
)

/** The browser's private file system. */
class BrowserFiles implements DeviceFiles {
  private readonly folders = new Map<string, FileSystemDirectoryHandle>()
  private readonly downloads = new Map<string, Promise<void>>()
  private askedToKeep = false

  async find(path: string): Promise<File | undefined> {
    try {
      // A busy device may fail to read a file that is there: it is read again, since a file that counts as missing
      // would be overwritten.
      return await this.read(path).catch(error => (isMissing(error) ? undefined : this.read(path)))
    } catch {
      return undefined
    }
  }

  private async read(path: string): Promise<File> {
    const { folder, name } = splitPath(path)
    const around = await this.folder(folder)
    const handle = await around.getFileHandle(name)
    return handle.getFile()
  }

  async namesIn(path: string): Promise<Set<string>> {
    const names = new Set<string>()
    try {
      for await (const [name, entry] of (await this.folder(path)).entries()) if (entry.kind === 'file') names.add(name)
    } catch {
      // The folder doesn't exist, or was removed meanwhile by another window or with the browser's data.
    }
    return names
  }

  /** Downloads a file; a second call for the same file waits for the first one. */
  download(address: string, path: string, expected: Expected = {}): Promise<void> {
    this.askToKeep()
    const running = this.downloads.get(path)
    if (running) return running
    const download = retryWhenFull(() => work.ask('download', address, path, expected)).finally(() =>
      this.downloads.delete(path),
    )
    this.downloads.set(path, download)
    return download
  }

  write(path: string, content: Blob): Promise<void> {
    this.askToKeep()
    return retryWhenFull(() => work.ask('write', path, content))
  }

  async remove(path: string): Promise<void> {
    const { folder, name } = splitPath(path)
    try {
      const around = await this.folder(folder)
      await around.removeEntry(name, { recursive: true })
      for (const known of this.folders.keys()) {
        if (`${known}/`.startsWith(`${path}/`)) this.folders.delete(known)
      }
    } catch (error) {
      if (!isMissing(error)) throw error
    }
  }

  async removeOldest(path: string): Promise<void> {
    const unused: { name: string; since: number }[] = []
    for await (const [name, folder] of (await this.folder(path)).entries()) {
      if (folder.kind !== 'directory' || this.folders.has(`${path}/${name}`)) continue
      const { value: first } = await folder.values().next()
      unused.push({ name, since: first?.kind === 'file' ? (await first.getFile()).lastModified : 0 })
    }
    unused.sort((one, other) => one.since - other.since)
    for (const { name } of unused.slice(0, Math.ceil((unused.length - 1) / 4))) await this.remove(`${path}/${name}`)
  }

  private async folder(path: string): Promise<FileSystemDirectoryHandle> {
    const known = this.folders.get(path)
    if (known) return known
    let folder = await navigator.storage.getDirectory()
    for (const name of path.split('/')) if (name) folder = await folder.getDirectoryHandle(name)
    this.folders.set(path, folder)
    return folder
  }

  /** Asks the browser to keep the files: otherwise it may remove all of them when the device runs out of room. */
  private askToKeep(): void {
    if (this.askedToKeep) return
    this.askedToKeep = true
    const ask = () => void navigator.storage.persist?.().catch(() => false)
    ask()
    // A browser that refuses this to a new page grants it to an installed app.
    addEventListener('appinstalled', ask)
  }
}

const isMissing = (error: unknown) => error instanceof DOMException && error.name === 'NotFoundError'

export const files: DeviceFiles = new BrowserFiles()
