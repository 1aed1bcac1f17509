import { type InferOutput, nullish, number, object, optional, safeParse, string } from 'valibot'
import { ApiError } from '@/core/net/ApiError'
import { api, formApi } from '@/core/net/api'
import { parseJson } from '@/core/net/parseJson'
import { uploadToStorage } from '@/core/net/uploadToStorage'
import { AppState } from '@/core/startup/AppState'
import { notesOfChild } from '@/core/user/childFolder'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { settings } from '@/platform/settings'
import { copyFile } from './recordings'

/** What the server is told of a recording; kept beside it until it has arrived. */
const details = object({
  lessonId: nullish(number()),
  score: nullish(number()),
  /** The line, where a lesson's script asked for it. */
  text: optional(string()),
})
type Details = InferOutput<typeof details>

export interface VoiceUpload {
  voicePath: string
  /** Names the recording in the storage. */
  key: string
  lessonId: number
  score: number
}

/** `score` is 0 to 100. Nobody waits for it: what doesn't arrive is sent again from the home page. */
export function uploadEvaluatedRecording(upload: VoiceUpload): Promise<void> {
  return uploadRecording(upload)
}

/** Of a line in a lesson's script; `score` is 0 to 10. */
export function uploadAssessmentRecording(upload: VoiceUpload & { text: string }): Promise<void> {
  return uploadRecording(upload)
}

async function uploadRecording({ voicePath, key, ...about }: VoiceUpload & { text?: string }): Promise<void> {
  const name = uploadNameOf(key)
  // A newer recording takes the place of one that still waits, with its score.
  settings.set(settingOf(name), JSON.stringify(about))
  const kept = pathOf(name)
  const copied = await copyFile(voicePath, kept).catch(error => {
    debugLog(`Error copying file: ${error}`)
    return false
  })
  debugLog(copied ? `File copied to ${kept}` : 'Source file does not exist')
  await send(name, copied ? kept : voicePath).catch(error => {
    if (!(error instanceof ApiError)) debugLog(`Unknown error: ${error}`)
  })
}

/** What earlier attempts have left of this child. */
export async function retryPendingVoiceUploads(): Promise<void> {
  for (const name of await files.namesIn(pendingUploadDir()))
    try {
      await send(name, pathOf(name))
    } catch (error) {
      const isUnreached = error instanceof ApiError && ['connectionError', 'receiveTimeout'].includes(error.kind)
      if (isUnreached) return
    }
}

async function send(name: string, path: string): Promise<void> {
  // Another child may sign in while it is sent.
  const [setting, kept] = [settingOf(name), pathOf(name)]
  const given = safeParse(details, parseJson(settings.getText(setting) ?? ''))
  const file = await files.find(path)
  if (!given.success || !file) return
  const key = prefixOf(given.output) + name
  debugLog(`upLoadMp3:${key}`)
  const { result } = await requestMp3UploadToken(key, given.output)
  if (!result) return
  const reply = await uploadToStorage({ token: result.token, key, file })
  debugLog(JSON.stringify(reply))
  // Meanwhile the child may have read the line again.
  if ((await files.find(path))?.lastModified !== file.lastModified) return
  settings.remove(setting)
  await files.remove(kept)
}

const prefixOf = ({ text }: Details) => (text === undefined ? 'qyv_voices/' : 'jw_voices/')
const uploadToken = object({ token: string() })

async function requestMp3UploadToken(key: string, about: Details) {
  const service = about.text === undefined ? api : formApi
  return service.postQuiet('/v1/qiniu/mp3UpToken', { ...about, key }, { result: uploadToken })
}

const pendingUploadDir = () => `${notesOfChild(AppState.instance.userId)}/voices`
const pathOf = (name: string) => `${pendingUploadDir()}/${name}`
const settingOf = (name: string) => `${AppState.instance.settingKeyPrefix}voice:${name}`

/** Keys are made of sentences, and games send their own: none may lead out of its folder. */
export function uploadNameOf(key: string): string {
  const name = key.includes('?') || !key.includes('.mp3') ? `${key.replaceAll('?', '')}.mp3` : key
  return name.replaceAll(/[/\\\p{Cc}]/gu, '_').replace(/^\.+/, '')
}
