import { copyFile, mkdir, readFile, stat } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import { array, looseObject, object, parse, record, string } from 'valibot'
import { putFile } from '../putFile'

const here = import.meta.dirname

const sound = looseObject({ file: string() })
const list = object({ sounds: record(string(), sound), tracks: array(sound) })

/** Writes every sound to where the app asks for it, below the folder that holds `assets`. */
export async function buildSounds(publicFolder: string): Promise<void> {
  const { sounds, tracks } = parse(list, JSON.parse(await readFile(join(here, 'sounds.json'), 'utf8')))
  const places = [
    ...Object.entries(sounds).map(([path, { file }]) => [path, file] as const),
    ...tracks.map(({ file }) => [`assets/x/music/${basename(file)}`, file] as const),
  ]
  const spoken = await sentences()
  const said = places.flatMap(([path, file]) => {
    const sentence = spoken.get(basename(file, '.mp3'))
    return sentence ? [[path.replace(/^assets\/\w+\//, ''), sentence]] : []
  })
  await Promise.all([
    ...places.map(([path, file]) => copyIfNewer(join(here, file), join(publicFolder, path))),
    putFile(join(publicFolder, 'assets/x/music/sentences.json'), Buffer.from(JSON.stringify(Object.fromEntries(said)))),
  ])
}

/**
 * The sentences behind Moq's humming, by the name of the file. A sentence that a person has recorded is no longer in
 * this list.
 */
async function sentences(): Promise<Map<string, string>> {
  const text = await readFile(join(here, 'score/sentences.txt'), 'utf8')
  return new Map(
    Array.from(text.matchAll(/^([a-z-]+) +[a-z]+ +(.+)$/gm), ([, name = '', sentence = '']) => [name, sentence]),
  )
}

async function copyIfNewer(from: string, to: string): Promise<void> {
  const [source, copy] = await Promise.all([stat(from), stat(to).catch(() => undefined)])
  if (copy && copy.size === source.size && copy.mtimeMs >= source.mtimeMs) return
  await mkdir(dirname(to), { recursive: true })
  await copyFile(from, to)
}
