/**
 * Makes recordings of GnuSpeech's voices for judge.ts; nothing was tuned on the "new" ones.
 *
 * usage: npx tsx make_gnuspeech.ts FOLDER       (needs the npm package @echogarden/gnuspeech-wasm, and sox)
 */
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { synthesize, type VoiceName } from '@echogarden/gnuspeech-wasm'
import type { Spoken } from './sounds'

const folder = resolve(process.argv[2] ?? '.')
mkdirSync(folder, { recursive: true })

const linesOf = (name: string) =>
  readFileSync(new URL(name, import.meta.url), 'utf8')
    .trim()
    .split('\n')

const voices: { voice: VoiceName; name: string; texts: string[] }[] = [
  { voice: 'large_child', name: 'GnuSpeech, big child', texts: ['unseen.txt'] },
  { voice: 'small_child', name: 'GnuSpeech, small child', texts: ['unseen.txt'] },
  { voice: 'female', name: 'new, GnuSpeech, woman', texts: ['short.txt', 'unseen.txt'] },
  { voice: 'male', name: 'new, GnuSpeech, man', texts: ['short.txt', 'unseen.txt'] },
  { voice: 'baby', name: 'new, GnuSpeech, baby', texts: ['short.txt'] },
]

const recordings: Spoken[] = []
const raw = `${folder}/raw.wav`
for (const { voice, name, texts } of voices) {
  for (const text of texts.flatMap(linesOf)) {
    const file = `${folder}/${recordings.length}.wav`
    const { audioData } = await synthesize(text, { voice, controlRate: 250, tempo: 0.85 })
    writeFileSync(raw, audioData)
    const format = ['-r', '16000', '-c', '1', '-b', '16']
    execFileSync('sox', ['-V1', raw, ...format, file, 'gain', '-n', '-3', 'pad', '0.2', '0.3'])
    recordings.push({ voice: name, text, file })
  }
}
rmSync(raw)
writeFileSync(`${folder}/voices.json`, JSON.stringify(recordings))
console.log(recordings.length, 'recordings')
