import { asSaid } from './asSaid.mjs'
import { runFlite } from './flite.mjs'

/**
 * The sounds of each word. In a sentence a word has as many sounds as alone; where that doesn't add up, all sounds are
 * shared out among the words.
 */
export function wordSounds(words, sounds) {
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

const known = new Map()

function countSounds(word) {
  if (!known.has(word)) {
    const sounds = runFlite(['-ps', '-t', asSaid(word)])
      .printed.trim()
      .split(/\s+/)
    known.set(word, sounds.filter(sound => sound !== 'pau').length)
  }
  return known.get(word)
}
