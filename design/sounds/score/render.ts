// npx tsx render.ts          makes every sound and writes ../sounds.json
// npx tsx render.ts tap logo makes again only the sounds with "tap" or "logo" in their name
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { basename } from 'node:path'
import { array, boolean, type InferOutput, number, object, optional, parse, record, string } from 'valibot'
import { babble } from './lib/babble'
import { lengthOf, RATE, type Sound } from './lib/dsp'
import { makeEffect, readEffects } from './lib/effects'
import { cut, master, mixSong, trim } from './lib/mix'
import { mp3, wav } from './lib/mp3'
import { faults, readSong } from './lib/song'

const here = new URL('.', import.meta.url)
const list = new URL('../sounds.json', here)
const read = (name: string) => readFile(new URL(name, here), 'utf8')

/** What the list tells of a sound, in this order. */
const entry = object({
  file: string(),
  kind: string(),
  title: optional(string()),
  loop: boolean(),
  tempo: optional(number()),
  beats: optional(number()),
  difficulty: optional(number()),
  text: optional(string()),
  seconds: number(),
  samples: number(),
  loudness: number(),
  peak: number(),
})
type Entry = InferOutput<typeof entry>
type Facts = Omit<Entry, 'file' | 'seconds' | 'samples' | 'loudness' | 'peak'>

/** Every sound by its name: first those that were made before. */
const made = new Map<string, Entry>()
const before = parse(
  object({ sounds: record(string(), entry), tracks: array(entry) }),
  JSON.parse(await readFile(list, 'utf8')),
)
for (const each of [...Object.values(before.sounds), ...before.tracks]) {
  made.set(basename(each.file).replace(/\.\w+$/, ''), each)
}

const chosen = process.argv.slice(2)
const isWanted = (name: string) => chosen.length === 0 || chosen.some(part => name.includes(part))

/** The paths that the app asks for, each with the name of its sound. */
const asked = (await read('paths.txt'))
  .split('\n')
  .filter(line => line.trim() && !line.startsWith('#'))
  .map(line => {
    const [path = '', name = ''] = line.split(/\s+/)
    return { path, name }
  })

const rounded = (value: number, digits: number) => Number(value.toFixed(digits))

/** Brings a sound to its loudness, writes its file, and notes it for the list. */
async function keep(
  name: string,
  sound: Sound,
  target: number,
  facts: Facts,
  complaints: string[] = [],
): Promise<void> {
  const { loudness, peak } = master(sound, target, -2)
  const format = asked.some(each => each.name === name && each.path.endsWith('.wav')) ? 'wav' : 'mp3'
  const file = `audio/${name}.${format}`
  await writeFile(new URL(`../${file}`, here), format === 'wav' ? wav(sound) : await mp3(sound, facts.loop))
  const samples = lengthOf(sound)
  made.set(name, {
    file,
    ...facts,
    seconds: rounded(samples / RATE, 3),
    samples,
    loudness: rounded(loudness, 1),
    peak: rounded(peak, 1),
  })
  const length = `${(samples / RATE).toFixed(2)} s`.padStart(8)
  console.log(name.padEnd(24), length, `${loudness.toFixed(1)} LUFS`, `peak ${peak.toFixed(1)}`, ...complaints)
}

async function makeSong(name: string): Promise<void> {
  const song = readSong(await read(`music/${name}.txt`), name)
  const { music, sound } = await mixSong(song)
  const facts = { kind: 'music', title: song.title, loop: true, tempo: song.tempo, beats: music.bars * song.beats }
  const difficulty = song.stars ? { difficulty: song.stars } : {}
  await keep(name, sound, song.loudness, { ...facts, ...difficulty }, faults(song, music))
}

await mkdir(new URL('../audio/', here), { recursive: true })

const songs = (await readdir(new URL('music/', here)))
  .map(file => basename(file, '.txt'))
  .filter(isWanted)
  .sort()
// Three are made at a time.
await Promise.all(
  [0, 1, 2].map(async () => {
    for (let name = songs.shift(); name; name = songs.shift()) await makeSong(name)
  }),
)

const effects = readEffects(await read('effects.txt')).filter(effect => isWanted(effect.name))
await Promise.all(
  effects.map(async effect => {
    const { seconds, loudness = -16 } = effect.options
    const sound = cut(trim([await makeEffect(effect)]), seconds)
    await keep(effect.name, sound, loudness, { kind: 'sound', loop: false })
  }),
)

const sentences = (await read('sentences.txt'))
  .replace(/^#.*\n/gm, '')
  .trim()
  .split(/\n\n+/)
for (const sentence of sentences) {
  const [head = '', syllables = ''] = sentence.split('\n')
  const [name = '', mood = '', text] = head.split(/\s{2,}/)
  if (!isWanted(name)) continue
  await keep(name, trim([babble(syllables.trim(), mood)]), -12, { kind: 'voice', loop: false, text })
}

function entryOf(name: string): Entry {
  const found = made.get(name)
  if (!found) throw new Error(`paths.txt names "${name}", which is not made`)
  return found
}

const sounds = Object.fromEntries(asked.map(({ path, name }) => [path, entryOf(name)]))
const tracks = [...made.values()]
  .filter(({ difficulty }) => difficulty)
  .sort((one, other) => one.difficulty! - other.difficulty!)
// Each sound has a line of its own.
const text = JSON.stringify({ rate: RATE, sounds, tracks }, null, 1)
  .replace(/\n {3,}/g, ' ')
  .replace(/\n {2}\}/g, ' }')
await writeFile(list, `${text}\n`)
