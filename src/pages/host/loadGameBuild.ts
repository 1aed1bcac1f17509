/*
 * Looks a game up in the list of builds, reads its text through the resource cache and returns it
 * only if its MD5 matches the listed one; otherwise it throws.
 */
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { object, parse, record, string } from 'valibot'
import { ResourceCache } from '@/core/resources/ResourceCache'

const folder = 'assets/x/builds/'
const list = record(string(), object({ file: string(), fileHash: string() }))

/** Loads the published build of a game. Only builds on the app's own list are played. */
export async function loadGameBuild(name: string): Promise<string> {
  const cache = ResourceCache.instance
  const builds = parse(list, await cache.loadJson(`${folder}list.json`))
  // Names such as "constructor" must not find an inherited property.
  const build = Object.hasOwn(builds, name) ? builds[name] : undefined
  const text = build && (await cache.readCachedText(folder + build.file))
  if (!build || text === undefined) throw new Error(`no game build ${name}`)
  // bytesToHex writes lower case, so fileHash has to be in lower case too.
  if (bytesToHex(md5(utf8ToBytes(text))) === build.fileHash) return text
  cache.forget(folder + build.file)
  throw new Error(`game build ${name} is damaged`)
}
