import { debugLog } from '@/platform/log'

/** How long each clip of a film is, by its name, in the order in which they lie there. */
export type StageCueTable = ReadonlyMap<string, string>

/** The player looks a moment ahead: every clip is played so much shorter than it is. */
const aheadMs = 40
/** A waiting clip begins this much later, since Jim has just been seen waiting. */
const waitsLaterMs = 320

const frameMs = 40
const nameOf = (file: string) => file.trim().replace(/\..+$/, '')

/** Rows of file, anything, length; the first may be a heading. */
export function parseCueTable(text: string): StageCueTable {
  const clips = new Map<string, string>()
  for (const line of text.split(/\r?\n/)) {
    const [file = '', , length = ''] = line.split(',').map(cell => cell.trim().replace(/^(["'])(.*)\1$/, '$2'))
    if (file.trim() && file !== 'video') clips.set(nameOf(file), length)
  }
  return clips
}

/** "00:00:05:10": hours, minutes, seconds and frames. */
export function cueLengthMillis(length: string | undefined): number {
  const [hours = 0, minutes = 0, seconds = 0, frames] = (length ?? '').split(':').map(Number)
  const whole = frames === undefined ? Number.NaN : ((hours * 60 + minutes) * 60 + seconds) * 1000 + frames * frameMs
  if (!Number.isNaN(whole)) return whole
  debugLog(`错误的视频长度:${length}`)
  return 0
}

export interface Segment {
  start: number
  end: number
}

/** Where a clip lies in its film, in milliseconds; nothing where it isn't there. */
export function segmentOf(clips: StageCueTable, media: string): Segment | undefined {
  const wanted = nameOf(media)
  let start = 0
  for (const [name, text] of clips) {
    const length = Math.max(0, cueLengthMillis(text) - aheadMs)
    if (name === wanted)
      return length ? { start: start + (name.includes('wait') ? waitsLaterMs : 0), end: start + length } : undefined
    start += length
  }
  return undefined
}
