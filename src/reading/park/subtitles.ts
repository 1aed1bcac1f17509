/** A line of a story, with its beginning and end in seconds. */
export interface SubtitleCue {
  number: number
  start: number
  end: number
  text: string
}

const noLines = /^(WEBVTT|NOTE|STYLE|REGION)/
const times = /(?:(\d+):)?(\d{2}):(\d{2})[.,](\d{1,3})\s*-->\s*(?:(\d+):)?(\d{2}):(\d{2})[.,](\d{1,3})/
/** The longest gap between two lines with the same words that are joined into one, in seconds. */
const sameLineWithin = 0.05

/** Reads the lines of a story (SubRip, or the blocks of WebVTT), in their order; what can't be read is left out. */
export function parseSubtitleText(text: string): SubtitleCue[] {
  const blocks = text
    .replaceAll(/\r\n?/g, '\n')
    .split(/\n{2,}/)
    .map(block => block.trim())
    .filter(block => block && !noLines.test(block))
  const cues = blocks.map((block, index) => cueIn(block.split('\n'), index + 1)).filter(cue => cue !== undefined)
  return withoutRepeats(cues.sort((one, other) => one.start - other.start))
}

function cueIn(lines: string[], running: number): SubtitleCue | undefined {
  const at = lines.findIndex(line => line.includes('-->'))
  const found = times.exec(lines[at] ?? '')
  const text = lines.slice(at + 1).join('\n')
  if (!found || !text.trim()) return undefined
  const [, ...parts] = found
  const number = /^\s*\d+\s*$/.test(lines[at - 1] ?? '') ? Number(lines[at - 1]) : running
  return { number, start: parseCueTime(parts.slice(0, 4)), end: parseCueTime(parts.slice(4)), text: plain(text) }
}

const parseCueTime = ([hours = '0', minutes, seconds, milliseconds]: (string | undefined)[]) =>
  Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds) + Number(milliseconds) / 1000

const plain = (text: string) =>
  text
    .replaceAll(/<\/?[\w.]+\/?>/g, ' ')
    .replaceAll(/ {2,}/g, ' ')
    .replaceAll(/\n{2,}/g, '\n')
    .trim()

function withoutRepeats(cues: SubtitleCue[]): SubtitleCue[] {
  const result: SubtitleCue[] = []
  for (const cue of cues) {
    const last = result.at(-1)
    if (last?.start === cue.start && last.end === cue.end) {
      if (cue.text.length > last.text.length) result[result.length - 1] = cue
    } else if (last?.text === cue.text && cue.start - last.end <= sameLineWithin) {
      result[result.length - 1] = { ...last, end: Math.max(last.end, cue.end) }
    } else {
      result.push(cue)
    }
  }
  return result
}

/** The index of the line that is heard, or was heard last; -1 before the first one. */
export const lineAt = (cues: readonly SubtitleCue[], seconds: number): number =>
  cues.findLastIndex(({ start }) => start <= seconds)
