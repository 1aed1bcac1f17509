import { within } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { dialogueSoundPath } from '../resources/courseAssets'
import { fetchNameVoiceList } from '../resources/nameVoices'
import { ResourceCache } from '../resources/ResourceCache'
import { loadRoleTable } from './roleTable'

/** The role that never calls anybody by name. */
const nameless = 'davodi'
/** How long a lesson waits for the voices; it then begins without the name. */
const timeoutMs = 5000

/** Loads a child's new name as each role says it, one after the other, as nobody waits for them. */
export async function preloadNameSounds(): Promise<void> {
  for (const role of Object.keys(await loadRoleTable()))
    await ResourceCache.instance.lookupOrFetch(dialogueSoundPath(role, '<player>'))
}

/** Brings the child's name, as each of these roles says it, to where the lesson looks for it like for any other line. */
export async function fetchPersonalVoices(roles: ReadonlySet<string>): Promise<void> {
  const cache = ResourceCache.instance
  const missing: string[] = []
  const look = async (role: string) => {
    if (!(await cache.lookupOrFetch(dialogueSoundPath(role, '<player>')))) missing.push(role)
  }
  await Promise.all([...roles].filter(role => role !== nameless).map(look))
  if (missing.length) await within(timeoutMs, bring(missing))
}

async function bring(missing: string[]): Promise<void> {
  const cache = ResourceCache.instance
  for (const { role, audio, times } of await fetchNameVoiceList(missing)) {
    if (!missing.includes(role)) continue
    const path = dialogueSoundPath(role, '<player>')
    cache.storeFile(path, audio)
    const timing = path.replace(/mp3$/, 'json')
    cache.storeFile(timing, new TextEncoder().encode(`[${times.join(', ')}]`))
    debugLog(timing)
  }
}
