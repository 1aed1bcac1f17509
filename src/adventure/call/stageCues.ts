import { debugLog } from '@/platform/log'

/** The length of each clip of a film, by the clip's name, in the order in which the film has them. */
export type StageCueTable = ReadonlyMap<string, string>

/** The table has each clip's length with one frame more, which is taken off here. */
const aheadMs = 40
/** How much later a waiting clip begins, in milliseconds, since Jim has just been seen waiting. */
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

/** Turns a length such as "00:00:05:10" (hours, minutes, seconds and frames) into milliseconds. */
export function cueLengthMillis(length: string | undefined): number {
  const [hours = 0, minutes = 0, seconds = 0, frames] = (length ?? '').split(':').map(Number)
  const whole = frames === undefined ? Number.NaN : ((hours * 60 + minutes) * 60 + seconds) * 1000 + frames * frameMs
  if (!Number.isNaN(whole)) return whole
  debugLog(`错误的视频长度:${length}`)
  return 0
}

interface Segment {
  start: number
  end: number
}

/** The place of a clip in its film, in milliseconds; undefined where the film doesn't have it. */
export function segmentOf(clips: StageCueTable, media: string): Segment | undefined {
  const wanted = nameOf(media)
  let start = 0
  for (const [name, text] of clips) {
    const length = Math.max(0, cueLengthMillis(text) - aheadMs)
    if (name === wanted) {
      const laterMs = name.includes('wait') ? waitsLaterMs : 0
      return length ? { start: start + laterMs, end: start + length } : undefined
    }
    start += length
  }
  return undefined
}
