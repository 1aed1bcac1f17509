import { song, sungLines } from '../../backend/resources/songs'
import { type SpokenLine, silenceFrames } from './acting'
import { framesPerSecond, type VoicedLine } from './film'
import { loudnessOf, sampleRate } from './voices'

/** The lines of a clip sung one after the other, each by its own friend, and the song as it is heard. */
export async function sungClip(lines: readonly VoicedLine[], music: { piece: string; part: number }) {
  const heard = sungLines([lines.map(({ say, voice }, line) => ({ line, text: say, singers: [voice] }))], music)
  const sound = Float32Array.from(await song(heard, music), (sample: number) => sample / 32_768)
  const frameSamples = sampleRate / framesPerSecond
  const frames = Math.floor(sound.length / frameSamples)
  // A friend who has sung goes on dancing until the next one begins.
  const starts = heard.sung.map(({ voices }, line) => (line ? Math.floor(voices[0]!.from * framesPerSecond) : 0))
  const acted = lines.map((line, index): SpokenLine => {
    const from = starts[index]! + silenceFrames
    const { samples, from: begins } = heard.sung[index]!.voices[0]!
    const voice = new Float32Array(((starts[index + 1] ?? frames) - from) * frameSamples)
    const silent = Math.round(begins * sampleRate) - from * frameSamples
    voice.set(samples.subarray(Math.max(0, -silent), voice.length - silent), Math.max(0, silent))
    return { ...line, loudness: loudnessOf(voice, frameSamples) }
  })
  return { sound, acted }
}
