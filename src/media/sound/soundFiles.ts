import { ResourceCache } from '@/core/resources/ResourceCache'
import { decodeSound } from './soundOutput'

/** Taps and short voices stay decoded, so that a tap sounds at once; 12 MB hold about a minute of them. */
const keptBytes = 12_000_000
const longestKept = keptBytes / 8

const kept = new Map<string, AudioBuffer>()
const loading = new Map<string, Promise<AudioBuffer | undefined>>()
const lasting = new Set<string>()

/** Keeps a sound decoded for good, however much is heard between two taps. */
export function keepReady(path: string): Promise<unknown> {
  lasting.add(path)
  return loadSound(path)
}

/** The decoded sound, or none where there is no such file. A broken file is an error. */
export function loadSound(path: string): Promise<AudioBuffer | undefined> {
  const ready = kept.get(path)
  if (ready) {
    // The map is in the order of use, so that the sounds used last are dropped last.
    kept.delete(path)
    kept.set(path, ready)
    return Promise.resolve(ready)
  }
  let decoding = loading.get(path)
  if (!decoding) {
    decoding = decode(path).finally(() => loading.delete(path))
    loading.set(path, decoding)
  }
  return decoding
}

/** Drops a decoded sound: another recording has taken its place. */
export function forgetSound(path: string): void {
  kept.delete(path)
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
  kept.set(path, sound)
  let bytes = 0
  for (const one of kept.values()) bytes += bytesOf(one)
  for (const [oldest, one] of kept) {
    if (bytes <= keptBytes) return
    if (lasting.has(oldest)) continue
    kept.delete(oldest)
    bytes -= bytesOf(one)
  }
}

function bytesOf(sound: AudioBuffer): number {
  return sound.length * sound.numberOfChannels * 4
}

/** Reads a file of the app as new as the app itself; downloaded sounds are kept under a path of their own. */
async function readSoundFile(path: string): Promise<ArrayBuffer | undefined> {
  const files = ResourceCache.instance
  const file = await (path.startsWith('assets/') ? files.fetchFile(path) : files.lookupOrFetch(path))
  return file && (await file.bytes()).buffer
}
