import { asSaid } from './asSaid'
import { runFlite } from './flite'
import type { Sound } from './voices'

/**
 * The sounds of each word. In a sentence a word has as many sounds as alone; where that doesn't add up, all sounds are
 * shared out among the words.
 */
export function wordSounds(words: string[], sounds: Sound[]): Sound[][] {
  if (!sounds.length) return []
  const counts = words.length > 1 ? words.map(countSounds) : [sounds.length]
  const share = sounds.length / counts.reduce((sum, count) => sum + count, 0)
  let before = 0
  return counts.map(count => {
    const first = Math.min(sounds.length - 1, Math.round(before * share))
    before += count
    return sounds.slice(first, Math.max(first + 1, Math.round(before * share)))
  })
}

const soundCounts = new Map<string, number>()

function countSounds(word: string): number {
  const count = soundCounts.get(word) ?? soundsAlone(word).length
  soundCounts.set(word, count)
  return count
}

const soundsAlone = (word: string) =>
  runFlite(['-ps', '-t', asSaid(word)])
    .printed.trim()
    .split(/\s+/)
    .filter(sound => sound !== 'pau')
