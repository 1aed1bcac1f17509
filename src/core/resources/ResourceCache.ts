import { parse, record, string, unknown } from 'valibot'
import { clock } from '@/platform/clock'
import { logFailure } from '@/platform/errors'
import { type Bytes, type CachedFile, FileCache } from '@/platform/FileCache'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { downloadContent, fetchContent, fetchOwnFile } from '../net/fetchContent'
import { addressOnHost } from '../startup/serverConfig'
import { appDataDirectory } from './appFolders'
import { Semaphore } from './Semaphore'

const assetList = record(string(), unknown())

interface FetchOptions {
  /** The name under which the file is kept; its address when not given. */
  key?: string
  onError?: (error: unknown) => void
}

/**
 * All files of the app, read in one way: what comes with it ("assets/x/images/mic.png"), what lies on a server
 * ("https://…", or "courses/…" on the host of the courses), and what a lesson or a book has brought onto the device
 * ("/files/Preview/12/otter.webp"). What comes from a server is kept on the device as well; the browser keeps what comes with
 * the app.
 */
export class ResourceCache {
  static readonly instance = new ResourceCache()

  private readonly files = new FileCache('courses', { staleAfterDays: 150, mostFiles: 50_000 })
  private readonly downloads = new Semaphore(10)
  private readonly coming = new Map<string, Promise<CachedFile | undefined>>()
  private builtIn?: Promise<Record<string, unknown>>

  /** Reads a file. Gives nothing where there is no such file, or no way to it. Never fails. */
  async fetchFile(address: string, { key = address, onError }: FetchOptions = {}): Promise<CachedFile | undefined> {
    if (isOnDevice(address)) return fileOnDevice(address)
    if (comesWithApp(address)) return ownFile(address, onError)
    if (await this.isBuiltInCourse(address)) return ownFile(`assets/x/${address}`, onError)
    const source = sourceOf(address)
    const known = this.files.inMemory(key)
    if (known?.address === source) return known
    try {
      return await this.download(source, key)
    } catch (error) {
      debugLog(`下载失败: ${error}`)
      onError?.(error)
      // Without a network, what was kept earlier still serves, whichever host it came from.
      return this.files.find(key)
    }
  }

  /** One download for all who ask at the same time, such as a page and a lesson. */
  private download(address: string, key: string): Promise<CachedFile | undefined> {
    const name = `${key} ${address}`
    const coming = this.coming.get(name) ?? this.findOrDownload(address, key).finally(() => this.coming.delete(name))
    this.coming.set(name, coming)
    return coming
  }

  private async findOrDownload(address: string, key: string): Promise<CachedFile | undefined> {
    const kept = await this.files.find(key)
    if (kept?.address === address && kept.validUntil > clock.now()) return kept
    return this.files.put(key, address, await this.downloads.run(() => downloadContent(address)))
  }

  /** The file kept under this address, fetched where there is none yet. What comes with the app may change with it. */
  async lookupOrFetch(address: string): Promise<CachedFile | undefined> {
    const kept = comesWithApp(address) ? undefined : await this.files.find(address)
    return kept ?? this.fetchFile(address)
  }

  /** Stores a file that was made for this child, such as a voice that says its name. */
  storeFile(key: string, content: Bytes): CachedFile {
    return this.files.put(key, sourceOf(key), content)
  }

  /**
   * Forgets a file that turned out to be no use, so that the next reader fetches it anew. Without a network it stays:
   * there is no other, and perhaps only the memory was short.
   */
  forget(key: string): void {
    if (network.online) this.files.forget(key)
  }

  /** Removes files that were made for a child that is no longer here. */
  forgetAll(fits: (key: string) => boolean): Promise<void> {
    return this.files.forgetAll(fits)
  }

  async readBytes(address: string): Promise<Bytes | undefined> {
    return this.contentOf(await this.lookupOrFetch(address), address)
  }

  /** Decodes a picture; of an animated one, the first frame. */
  async loadImage(address: string): Promise<ImageBitmap | undefined> {
    const bytes = await this.readBytes(address)
    if (!bytes) {
      debugLog(`⚠️ 文件内容为空: ${address}`)
      return undefined
    }
    try {
      return await createImageBitmap(new Blob([bytes]))
    } catch (error) {
      this.forget(address)
      debugLog(`❌ 无法创建图片: ${address}, 错误: ${error}`)
      return undefined
    }
  }

  async readCachedText(path: string): Promise<string | undefined> {
    const bytes = await this.contentOf(await this.fetchFile(path), path)
    return bytes && new TextDecoder().decode(bytes)
  }

  /** Reads a JSON file. ".json" is plain text; ".jzst" is the same, packed. A packed file that can't be unpacked fails. */
  async loadJson(path: string): Promise<unknown> {
    try {
      const text = await this.jsonText(path)
      if (text !== undefined) return JSON.parse(text)
    } catch (error) {
      this.forget(path)
      if (!(error instanceof SyntaxError)) throw error
    }
    debugLog(`❌ getFileJson: json文件解析失败${path}`)
    return undefined
  }

  /** Reads a JSON file in the same way, but gives nothing for a damaged one. */
  async findJson(path: string): Promise<unknown> {
    try {
      return await this.loadJson(path)
    } catch (error) {
      debugLog(`${path}: ${error}`)
      return undefined
    }
  }

  private async jsonText(path: string): Promise<string | undefined> {
    switch (fileExtensionOf(path)) {
      case 'json':
        return this.readCachedText(path)
      case 'jzst': {
        const file = await this.fetchFile(path)
        return file && unpackText(await file.bytes())
      }
      default:
        return undefined
    }
  }

  /** True for a course's file that comes with the app: those of the trial lesson, and of the roles that speak everywhere. */
  private async isBuiltInCourse(address: string): Promise<boolean> {
    return address.startsWith('courses/') && this.assetExists(`assets/x/${address}`)
  }

  /** True where a file comes with the app, by its own list of files and without a request. */
  async assetExists(path: string): Promise<boolean> {
    this.builtIn ??= this.loadJson('assets/AssetManifest.json').then(list => parse(assetList, list))
    try {
      return Object.hasOwn(await this.builtIn, path)
    } catch (error) {
      logFailure(error)
      this.builtIn = undefined
      return false
    }
  }

  private async contentOf(file: CachedFile | undefined, address: string): Promise<Bytes | undefined> {
    if (!file) {
      debugLog(`⚠️ 缓存文件不存在: ${address}`)
      return undefined
    }
    const bytes = await file.bytes()
    if (bytes.length) return bytes
    this.forget(address)
    debugLog(`⚠️ 文件内容为空: ${address}`)
    return undefined
  }
}

/** Reads a JSON file that comes with the app; gives an empty object where there is none. */
export async function readAssetJson(path: string): Promise<unknown> {
  try {
    return JSON.parse(new TextDecoder().decode(await fetchAsset(path)))
  } catch (error) {
    debugLog(`读取JSON文件错误: ${error}`)
    return {}
  }
}

export function fileExtensionOf(path: string): string {
  return path.includes('.') ? path.slice(path.lastIndexOf('.') + 1) : 'file'
}

/** The address of a file. Files of courses are on a host of their own, also those that are named by their path alone. */
function sourceOf(address: string): string {
  return address.startsWith('courses/') ? addressOnHost(address) : address
}

/** True for a file that a lesson or a book has brought onto the device. */
export function isOnDevice(address: string): boolean {
  return address.startsWith(`${appDataDirectory}/`)
}

async function ownFile(address: string, onError: FetchOptions['onError']): Promise<CachedFile | undefined> {
  try {
    const content = await fetchAsset(address)
    if (!content.length) return undefined
    return {
      key: address,
      address,
      validUntil: Number.POSITIVE_INFINITY,
      bytes: async () => content.slice(),
      blob: async () => new Blob([content]),
    }
  } catch (error) {
    logFailure(error)
    onError?.(error)
    return undefined
  }
}

async function fileOnDevice(path: string): Promise<CachedFile | undefined> {
  const file = await files.find(path)
  if (!file) return undefined
  return {
    key: path,
    address: path,
    validUntil: Number.POSITIVE_INFINITY,
    bytes: async () => new Uint8Array(await file.arrayBuffer()),
    blob: async () => file,
  }
}

function comesWithApp(address: string): boolean {
  return !/^(https?:\/\/|courses\/)/i.test(address)
}

/** The address of a file that comes with the app. */
export function assetUrl(path: string): string {
  return path.startsWith('/') ? path : `/${path}`
}

function fetchAsset(path: string): Promise<Bytes> {
  return path.startsWith('assets/') ? fetchOwnFile(assetUrl(path)) : fetchContent(assetUrl(path))
}

/** Unpacks a zlib stream of UTF-8 text; damaged bytes are an error, not replaced. */
export async function unpackText(packed: Bytes): Promise<string> {
  const unpacking = new DecompressionStream('deflate')
  const writer = unpacking.writable.getWriter()
  // An error in the bytes is reported by the reading end.
  Promise.all([writer.write(packed), writer.close()]).catch(() => {})
  return new TextDecoder('utf-8', { fatal: true }).decode(await new Response(unpacking.readable).arrayBuffer())
}
