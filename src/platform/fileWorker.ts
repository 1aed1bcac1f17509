import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex } from '@noble/hashes/utils.js'
import type { Expected } from './files'
import { isFull } from './fullDevice'
import { splitPath } from './splitPath'
import { answerCalls } from './WorkerCalls'

/** The part of the file system's interface that browsers offer in workers only. */
interface OpenFile {
  read(into: Uint8Array, options: { at: number }): number
  write(bytes: Uint8Array, options: { at: number }): number
  truncate(length: number): void
  getSize(): number
  flush(): void
  close(): void
}
type WorkerFileHandle = FileSystemFileHandle & {
  createSyncAccessHandle(): Promise<OpenFile>
  move(folder: FileSystemDirectoryHandle, name: string): Promise<void>
}

const timeoutMs = { answer: 15_000, nextBytes: 30_000 }
const week = 7 * 24 * 3600 * 1000
const chunkLength = 1 << 20

/**
 * True once a file had the hash that was named for it. Some servers count theirs in another way: then a hash only tells
 * one version of a file from another.
 */
let isHashKnown = false

const calls = { download, write }
export type FileWork = typeof calls
answerCalls(calls)
clearForgottenParts().catch(() => {})

async function download(address: string, path: string, expected: Expected): Promise<void> {
  const { hash } = expected
  // The file is whole, but the app ended before that could be noted.
  if (hash && (await hashOfFile(path)) === hash) return
  const partName = hash ? `${hash}${path.replaceAll('/', ' ')}` : undefined
  const part = await openPart(partName)
  await finish(part, path, () => fetchInto(part.bytes, address, expected))
}

async function write(path: string, content: Blob): Promise<void> {
  const part = await openPart()
  await finish(part, path, async () => writeAll(part.bytes, new Uint8Array(await content.arrayBuffer()), 0))
}

interface Part {
  file: WorkerFileHandle
  bytes: OpenFile
  /** Whether the part is kept after a failure, so that the next attempt goes on with it. */
  lasting: boolean
}

/** Fills a part and gives it its name: only a file that was written to its end gets one. */
async function finish({ file, bytes, lasting }: Part, path: string, fill: () => Promise<void>): Promise<void> {
  try {
    await fill()
    bytes.flush()
  } catch (error) {
    bytes.close()
    // On a full device, half a film would take the last room from what the child does.
    if (!lasting || isFull(error)) await (await partsFolder()).removeEntry(file.name)
    throw error
  }
  bytes.close()
  const { folder: folderPath, name } = splitPath(path)
  const folder = await folderAt(folderPath)
  await file.move(folder, name).catch(async error => {
    // Older browsers can't move a file over an earlier one.
    if (error.name !== 'InvalidModificationError') throw error
    await folder.removeEntry(name)
    await file.move(folder, name)
  })
}

async function fetchInto(bytes: OpenFile, address: string, { hash, size }: Expected): Promise<void> {
  let length = bytes.getSize()
  let sum = sumOf(bytes)
  let isInOnePiece = false
  const isWhole = () => {
    if (size !== undefined && size !== length) return false
    if (!hash) return true
    const fits = bytesToHex(sum.clone().digest()) === hash
    isHashKnown ||= fits
    return fits || (isInOnePiece && !isHashKnown)
  }
  if (length > 0 && isWhole()) return

  const line = new AbortController()
  let silence = setTimeout(() => line.abort(), timeoutMs.answer)
  try {
    // Not from the browser's cache, which may take half of a file that broke off for a whole one.
    const ask = (headers?: HeadersInit) =>
      fetch(new URL(address, location.origin), { cache: 'no-store', signal: line.signal, headers })
    // Some servers don't let a page ask for a part of a file.
    const reply = length ? await ask({ Range: `bytes=${length}-` }).catch(() => ask()) : await ask()
    isInOnePiece = reply.status !== 206
    if (isInOnePiece) {
      bytes.truncate(0)
      length = 0
      sum = md5.create()
    }
    // Servers of web apps answer an unknown address with the app's own page.
    const isPage = reply.headers.get('content-type')?.startsWith('text/html') && !address.endsWith('.html')
    if (!reply.ok || !reply.body || isPage) throw new Error(`${address}: ${isPage ? 404 : reply.status}`)
    const reader = reply.body.getReader()
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      clearTimeout(silence)
      silence = setTimeout(() => line.abort(), timeoutMs.nextBytes)
      sum.update(next.value)
      writeAll(bytes, next.value, length)
      length += next.value.length
    }
  } finally {
    clearTimeout(silence)
  }
  if (isWhole()) return
  bytes.truncate(0)
  throw new Error(`${address}: damaged on the way`)
}

function writeAll(bytes: OpenFile, content: Uint8Array, at: number): void {
  if (bytes.write(content, { at }) !== content.length) throw new DOMException('no room', 'QuotaExceededError')
}

async function hashOfFile(path: string): Promise<string | undefined> {
  const { folder: folderPath, name } = splitPath(path)
  try {
    const folder = await folderAt(folderPath)
    const file = (await folder.getFileHandle(name)) as WorkerFileHandle
    const bytes = await file.createSyncAccessHandle()
    try {
      return bytesToHex(sumOf(bytes).digest())
    } finally {
      bytes.close()
    }
  } catch {
    return undefined
  }
}

function sumOf(bytes: OpenFile) {
  const sum = md5.create()
  const chunk = new Uint8Array(Math.min(chunkLength, bytes.getSize()))
  for (let at = 0; at < bytes.getSize(); ) {
    const read = bytes.read(chunk, { at })
    sum.update(chunk.subarray(0, read))
    at += read
  }
  return sum
}

async function openPart(name?: string): Promise<Part> {
  const folder = await partsFolder()
  const open = async (partName: string) => {
    const file = (await folder.getFileHandle(partName, { create: true })) as WorkerFileHandle
    return { file, bytes: await file.createSyncAccessHandle(), lasting: partName === name }
  }
  if (!name) return open(crypto.randomUUID())
  // Another window may be writing the same part.
  return open(name).catch(() => open(crypto.randomUUID()))
}

function partsFolder(): Promise<FileSystemDirectoryHandle> {
  return folderAt('/parts')
}

async function folderAt(path: string): Promise<FileSystemDirectoryHandle> {
  let folder = await navigator.storage.getDirectory()
  for (const name of path.split('/')) if (name) folder = await folder.getDirectoryHandle(name, { create: true })
  return folder
}

async function clearForgottenParts(): Promise<void> {
  const folder = await partsFolder()
  for await (const entry of folder.values()) {
    if (entry.kind === 'file' && (await (entry as FileSystemFileHandle).getFile()).lastModified < Date.now() - week)
      await folder.removeEntry(entry.name)
  }
}
