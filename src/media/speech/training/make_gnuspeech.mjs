// Makes recordings of GnuSpeech's voices for judge.ts; nothing was tuned on the "new" ones.
//
// usage: node make_gnuspeech.mjs FOLDER       (needs the npm package @echogarden/gnuspeech-wasm, and sox)
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { synthesize } from '@echogarden/gnuspeech-wasm'

const folder = resolve(process.argv[2])
mkdirSync(folder, { recursive: true })
const linesOf = name =>
  readFileSync(new URL(name, import.meta.url), 'utf8')
    .trim()
    .split('\n')
const made = []
const voices = [
  ['large_child', 'GnuSpeech, big child', 'unseen.txt'],
  ['small_child', 'GnuSpeech, small child', 'unseen.txt'],
  ['female', 'new, GnuSpeech, woman', 'short.txt', 'unseen.txt'],
  ['male', 'new, GnuSpeech, man', 'short.txt', 'unseen.txt'],
  ['baby', 'new, GnuSpeech, baby', 'short.txt'],
]
for (const [voice, name, ...texts] of voices) {
  for (const text of texts.flatMap(linesOf)) {
    const file = `${folder}/${made.length}.wav`
    const { audioData } = await synthesize(text, { voice, controlRate: 250, tempo: 0.85 })
    writeFileSync(`${folder}/raw.wav`, audioData)
    execFileSync('sox', [
      '-V1',
      `${folder}/raw.wav`,
      '-r',
      '16000',
      '-c',
      '1',
      '-b',
      '16',
      file,
      'gain',
      '-n',
      '-3',
      'pad',
      '0.2',
      '0.3',
    ])
    made.push({ voice: name, text, file })
  }
}
rmSync(`${folder}/raw.wav`)
writeFileSync(`${folder}/voices.json`, JSON.stringify(made))
console.log(made.length, 'recordings')
