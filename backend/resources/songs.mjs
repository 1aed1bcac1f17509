// Sings songs to the app's own pieces of music.
import { asLoudAsAll } from './loudness.mjs'
import { barBeats, recorded, tuneBars, tuneOf } from './music.mjs'
import { sing } from './singing.mjs'
import { sampleRate } from './voices.mjs'

/** How many bars a line takes, and how many the music plays alone at the beginning and at the end. */
const [lineBars, around] = [2, 2]
/** How many seconds a line may begin before the last one has ended. */
const overlap = 0.2

/** The two verses of a song: the first one is sung by one friend or by two in turns, the second by both together. */
export function roundsOf(texts, { singers, inTurns }) {
  // A text of three lines fills the tune when the last line is sung again.
  const verse = [...texts.keys(), ...(texts.length === 3 ? [2] : [])]
  const sungBy = who => verse.map((line, turn) => ({ line, text: texts[line], singers: who(turn) }))
  return [sungBy(turn => [singers[inTurns ? turn % 2 : 0]]), sungBy(() => singers)]
}

/**
 * The lines of all rounds as they are heard, with their voices; all times are in seconds.
 * @param {{ line: number, text: string, singers: object[] }[][]} rounds
 */
export function sungLines(rounds, { piece, part }) {
  const { tempo, noteAt } = tuneOf(piece, part * tuneBars)
  const barSeconds = (60 / tempo) * barBeats
  const starts = [around]
  const sung = rounds.flatMap((lines, round) => {
    let [bar, free] = [starts[round], 0]
    const heard = lines.map(({ line, text, singers }) => {
      const singHere = () =>
        singers.map(voice => {
          const beats = (bar - starts[round]) * barBeats
          const { samples, from, to } = sing(text, voice, tempo, beat => noteAt(beats + beat))
          return { samples, from: bar * barSeconds + from, to: bar * barSeconds + to }
        })
      let voices = singHere()
      if (voices[0].from < free - overlap) {
        bar++
        voices = singHere()
      }
      free = voices[0].to
      bar += lineBars
      return { line, voices }
    })
    starts.push(bar)
    return heard
  })
  return { sung, starts, barSeconds }
}

const [musicLoudness, voiceLoudness] = [0.9, 0.9]
/** By which part the music gets softer while somebody sings. */
const room = 0.45
/** How many seconds the music takes to get softer, and to begin anew. */
const [soon, atOnce] = [0.2, 0.02]

/** The whole song: the sung lines with the music, which begins and ends alone. */
export async function song({ sung, starts, barSeconds }, { piece, part }) {
  const music = await recorded(piece)
  const indexAt = seconds => Math.round(seconds * sampleRate)
  const begins = starts.map(bar => indexAt(bar * barSeconds))
  const last = begins.pop()
  const [first, second = first] = begins
  const tune = indexAt(part * tuneBars * barSeconds) + music.length
  // The tune begins anew with the second verse.
  const whole = Float32Array.from({ length: last + indexAt(around * barSeconds) }, (_, at) => {
    const anew = between(0, 1 + (at - second) / indexAt(atOnce), 1)
    const heard = music[(tune + at - first) % music.length] * (1 - anew)
    return (heard + music[(tune + at - second) % music.length] * anew) * musicLoudness * 32768
  })
  for (const { voices } of sung) {
    const [from, to] = [indexAt(voices[0].from), indexAt(voices[0].to)]
    for (let at = from; at < to; at++)
      whole[at] *= 1 - room * between(0, Math.min(at - from, to - at) / indexAt(soon), 1)
    for (const voice of voices)
      for (const [index, sample] of asLoudAsAll(voice.samples).entries())
        whole[indexAt(voice.from) + index] += (sample * voiceLoudness) / voices.length ** 0.75
  }
  const fade = indexAt(barSeconds)
  for (let at = 1; at <= fade; at++) whole[whole.length - at] *= at / fade
  return asLoudAsAll(whole)
}

const between = (least, value, most) => Math.max(least, Math.min(value, most))
