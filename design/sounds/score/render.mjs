// node render.mjs          makes every sound and writes ../sounds.json
// node render.mjs tap logo makes again only the sounds with "tap" or "logo" in their name
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { basename } from 'node:path'
import { babble } from './lib/babble.mjs'
import { RATE } from './lib/dsp.mjs'
import { makeEffect, readEffects } from './lib/effects.mjs'
import { cut, master, mixSong, trim } from './lib/mix.mjs'
import { mp3, wav } from './lib/mp3.mjs'
import { faults, readSong } from './lib/song.mjs'

const here = new URL('.', import.meta.url),
  audio = new URL('../audio/', here),
  list = new URL('../sounds.json', here)
const read = name => readFile(new URL(name, here), 'utf8')
const chosen = process.argv.slice(2),
  wanted = name => chosen.length === 0 || chosen.some(part => name.includes(part))
await mkdir(audio, { recursive: true })

const made = new Map() // sound name -> what the list tells of it
const before = JSON.parse(await readFile(list, 'utf8').catch(() => '{}'))
for (const entry of [...Object.values(before.sounds ?? {}), ...(before.tracks ?? [])]) {
  made.set(basename(entry.file).replace(/\.\w+$/, ''), entry)
}

const asked = (await read('paths.txt'))
  .split('\n')
  .filter(line => line.trim() && !line.startsWith('#'))
  .map(line => line.split(/\s+/))

async function keep(name, sound, { loudness, peak }, facts) {
  const format = asked.some(([path, sound]) => sound === name && path.endsWith('.wav')) ? 'wav' : 'mp3'
  const file = `audio/${name}.${format}`
  await writeFile(new URL(`../${file}`, here), format === 'wav' ? wav(sound) : await mp3(sound, facts.loop))
  const samples = sound[0].length,
    round = (value, digits) => Number(value.toFixed(digits))
  const { faults = [], ...told } = facts
  made.set(name, {
    file,
    ...told,
    seconds: round(samples / RATE, 3),
    samples,
    loudness: round(loudness, 1),
    peak: round(peak, 1),
  })
  console.log(
    name.padEnd(24),
    `${(samples / RATE).toFixed(2)} s`.padStart(8),
    `${loudness.toFixed(1)} LUFS`,
    `peak ${peak.toFixed(1)}`,
    ...faults,
  )
}

const songs = (await readdir(new URL('music/', here)))
  .map(file => basename(file, '.txt'))
  .filter(wanted)
  .sort()
await Promise.all(
  [0, 1, 2].map(async () => {
    for (let name = songs.shift(); name; name = songs.shift()) {
      const song = readSong(await read(`music/${name}.txt`), name),
        { music, sound } = await mixSong(song)
      await keep(name, sound, master(sound, song.loudness, -2), {
        kind: 'music',
        title: song.title,
        loop: true,
        tempo: song.tempo,
        beats: music.bars * song.beats,
        ...(song.stars && { difficulty: song.stars }),
        faults: faults(song, music),
      })
    }
  }),
)

await Promise.all(
  readEffects(await read('effects.txt'))
    .filter(effect => wanted(effect.name))
    .map(async effect => {
      const sound = cut(trim([await makeEffect(effect)]), effect.seconds)
      await keep(effect.name, sound, master(sound, effect.loudness, -2), { kind: 'sound', loop: false })
    }),
)

const sentences = (await read('sentences.txt'))
  .replace(/^#.*\n/gm, '')
  .trim()
  .split(/\n\n+/)
for (const [head, syllables] of sentences.map(sentence => sentence.split('\n'))) {
  const [name, mood, text] = head.split(/\s{2,}/)
  if (!wanted(name)) continue
  const sound = trim([babble(syllables.trim(), mood)])
  await keep(name, sound, master(sound, -12, -2), { kind: 'voice', loop: false, text })
}

const entry = name =>
  made.get(name) ??
  (() => {
    throw new Error(`paths.txt names "${name}", which is not made`)
  })()
await writeFile(
  list,
  `${JSON.stringify(
    {
      rate: RATE,
      sounds: Object.fromEntries(asked.map(([path, name]) => [path, entry(name)])),
      tracks: [...made.values()].filter(({ difficulty }) => difficulty).sort((a, b) => a.difficulty - b.difficulty),
    },
    null,
    1,
  )
    .replace(/\n {3,}/g, ' ')
    .replace(/\n {2}\}/g, ' }')}\n`,
)
