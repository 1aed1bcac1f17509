import { array, nullish, number, object, safeParse, string, unknown } from 'valibot'
import { clock } from '@/platform/clock'
import type { Bytes } from '@/platform/FileCache'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { api } from '../net/api'
import { wordToFileStem } from '../texts'
import { UserAccount } from '../user/UserAccount'
import { appSubdirectory } from './appFolders'
import { isNameVoice } from './courseAssets'
import { ResourceCache } from './ResourceCache'

const nameVoice = object({
  roleName: string(),
  voiceJson: object({
    audio_base64: string(),
    /** The second at which each letter of the name begins. */
    character_start_times_seconds: nullish(array(number()), []),
  }),
})

/** How one role says the child's name. */
interface NameVoice {
  role: string
  audio: Bytes
  times: number[]
}

/**
 * Asks for all voices in one request. One that can't be read is left out, and so are all without a server: no lesson
 * needs them.
 */
export async function fetchNameVoiceList(roles: string[]): Promise<NameVoice[]> {
  try {
    const path = '/v1/userNameVoice/getQyvNameVoiceList'
    const { result = [] } = await api.postQuiet(path, roles, { json: true, result: array(unknown()) })
    return result.map(readVoice).filter(voice => voice !== undefined)
  } catch (error) {
    debugLog(`name voices: ${error}`)
    return []
  }
}

function readVoice(json: unknown): NameVoice | undefined {
  const read = safeParse(nameVoice, json)
  if (!read.success) return undefined
  const { roleName: role, voiceJson } = read.output
  try {
    const audio = Uint8Array.from(atob(voiceJson.audio_base64), letter => letter.charCodeAt(0))
    return audio.length ? { role, audio, times: voiceJson.character_start_times_seconds } : undefined
  } catch {
    debugLog(`name voices: ${role} can't be read`)
    return undefined
  }
}

/** Hosted lessons look for the voices of their three roles in these folders. */
const hostedFolders = { moq: 'moqkid', jim: 'jim', joe: 'bottle' }
const hostedSounds = appSubdirectory('upds/res/courses/sounds')

/** The time until which a screen doesn't ask again, however often the child taps. */
interface NameVoiceGuard {
  nameVoiceGuardMs: number
}

export async function generateNameVoicesOnce(guard: NameVoiceGuard): Promise<void> {
  if (clock.elapsed() < guard.nameVoiceGuardMs) {
    debugLog('生成音频接口重复调用 :::')
    return
  }
  guard.nameVoiceGuardMs = clock.elapsed() + 1000
  await generateNameVoices()
}

function hostedPaths(): Map<string, string> {
  const name = wordToFileStem(UserAccount.instance.student.name ?? '') || 'princess'
  return new Map(Object.entries(hostedFolders).map(([role, folder]) => [role, `${hostedSounds}/${folder}/${name}.mp3`]))
}

/**
 * Removes every recording of the signed-in child's name from the device; the next lesson that needs them fetches them
 * again.
 */
export async function forgetNameVoices(): Promise<void> {
  await ResourceCache.instance.forgetAll(isNameVoice)
  for (const path of hostedPaths().values()) await files.remove(path)
}

/** Puts the child's name, said by each of the three, where a hosted lesson finds it. */
async function generateNameVoices(): Promise<void> {
  const paths = hostedPaths()
  const missing: string[] = []
  for (const [role, path] of paths) {
    if (await files.find(path)) debugLog(`文件存在：：：：：：：：：：：${path}`)
    else missing.push(role)
  }
  if (!missing.length) return
  for (const { role, audio } of await fetchNameVoiceList(missing)) {
    // The server may also send voices of other roles, for which hosted lessons have no folder.
    const path = paths.get(role)
    if (path) await files.write(path, new Blob([audio]))
  }
}
