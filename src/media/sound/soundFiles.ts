import { ResourceCache } from '@/core/resources/ResourceCache'
import { decodeSound } from './soundOutput'

/** Taps and short voices stay decoded, so that a tap sounds at once; 12 MB hold about a minute of them. */
const keptBytes = 12_000_000
const longestKept = keptBytes / 8

const buffers = new Map<string, AudioBuffer>()
const loading = new Map<string, Promise<AudioBuffer | undefined>>()
const lasting = new Set<string>()

/** Keeps a sound decoded for good, so that it always plays without a delay. */
export function keepReady(path: string): Promise<unknown> {
  lasting.add(path)
  return loadSound(path)
}

/** Gives the decoded sound, or undefined where there is no such file. Throws where the file is broken. */
export function loadSound(path: string): Promise<AudioBuffer | undefined> {
  const ready = buffers.get(path)
  if (ready) {
    // The map is in the order of use, so that the sounds used last are dropped last.
    buffers.delete(path)
    buffers.set(path, ready)
    return Promise.resolve(ready)
  }
  let decoding = loading.get(path)
  if (!decoding) {
    decoding = decode(path).finally(() => loading.delete(path))
    loading.set(path, decoding)
  }
  return decoding
}

/** Drops a decoded sound whose file has changed, such as a new recording. */
export function forgetSound(path: string): void {
  buffers.delete(path)
}

async function decode(path: string): Promise<AudioBuffer | undefined> {
  const file = await readSoundFile(path)
  if (!file) return undefined
  const sound = await decodeSound(file).catch(error => {
    ResourceCache.instance.forget(path)
    throw error
  })
  if (bytesOf(sound) <= longestKept) keep(path, sound)
  return sound
}

function keep(path: string, sound: AudioBuffer): void {
  buffers.set(path, sound)
  let bytes = 0
  for (const one of buffers.values()) bytes += bytesOf(one)
  for (const [oldest, one] of buffers) {
    if (bytes <= keptBytes) return
    if (lasting.has(oldest)) continue
    buffers.delete(oldest)
    bytes -= bytesOf(one)
  }
}

function bytesOf(sound: AudioBuffer): number {
  return sound.length * sound.numberOfChannels * 4
}

/**
 * Reads a sound file. A file of the app is fetched anew, since an update may have changed it; a downloaded one is read
 * from the device.
 */
async function readSoundFile(path: string): Promise<ArrayBuffer | undefined> {
  const files = ResourceCache.instance
  const file = await (path.startsWith('assets/') ? files.fetchFile(path) : files.lookupOrFetch(path))
  return file && (await file.bytes()).buffer
}
