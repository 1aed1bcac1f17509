import { type InferOutput, object, optional, record, safeParse, string } from 'valibot'
import { ApiError } from '@/core/net/ApiError'
import { api, formApi } from '@/core/net/api'
import { optionalNumber } from '@/core/net/fields'
import { parseJson } from '@/core/net/parseJson'
import { retry } from '@/core/net/retry'
import { uploadToStorage } from '@/core/net/uploadToStorage'
import { AppState } from '@/core/startup/AppState'
import { ChildNote } from '@/core/user/ChildNote'
import { notesOfChild } from '@/core/user/childFolder'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { appSettings } from '@/platform/settings'
import { copyFile } from './recordings'

/** The details of a recording for the server. */
const details = object({
  lessonId: optionalNumber,
  score: optionalNumber,
  /** The line that was read, where a lesson's script asked for it. */
  text: optional(string()),
})
type Details = InferOutput<typeof details>

/** The details of the recordings that are still to be sent, by file name. */
const waiting = new ChildNote('voices', record(string(), details))

/** The recordings of the signed-in child that still have to be sent. */
export const readingsToSend = () => waiting.read()

interface VoiceUpload {
  voicePath: string
  /** The recording's name in the storage. */
  key: string
  lessonId: number
  score: number
}

/**
 * Sends a recording with its score, 0 to 100. Nobody waits for it: one that doesn't arrive is sent again from the home
 * page.
 */
export function uploadEvaluatedRecording(upload: VoiceUpload): Promise<void> {
  return uploadRecording(upload)
}

/** Sends the recording of a line in a lesson's script; `score` is 0 to 10. */
export function uploadAssessmentRecording(upload: VoiceUpload & { text: string }): Promise<void> {
  return uploadRecording(upload)
}

async function uploadRecording({ voicePath, key, ...about }: VoiceUpload & { text?: string }): Promise<void> {
  const name = uploadNameOf(key)
  const child = AppState.instance.userId
  const keptPath = pathOf(child, name)
  // A newer recording takes the place of one that still waits, with its score.
  await waiting.change(all => ({ ...all, [name]: about }), child)
  const copied = await copyFile(voicePath, keptPath).catch(error => {
    debugLog(`Error copying file: ${error}`)
    return false
  })
  debugLog(copied ? `File copied to ${keptPath}` : 'Source file does not exist')
  const canHelp = (error: unknown) => network.online && isUnreached(error)
  await retry(() => send(child, name, copied ? keptPath : voicePath), canHelp).catch(error => {
    if (!(error instanceof ApiError)) debugLog(`Unknown error: ${error}`)
  })
}

let turn = Promise.resolve()

/**
 * Sends the child's recordings that are still on the device. A second call waits for the first, so that nothing is sent
 * twice.
 */
export function retryPendingVoiceUploads(): Promise<void> {
  const sent = turn.then(sendPending)
  turn = sent.catch(() => {})
  return sent
}

async function sendPending(): Promise<void> {
  const child = AppState.instance.userId
  for (const name of await files.namesIn(pendingUploadDir(child))) {
    try {
      await send(child, name, pathOf(child, name))
    } catch (error) {
      if (isUnreached(error)) return
    }
  }
}

const isUnreached = (error: unknown) => error instanceof ApiError && error.isOutOfReach

async function send(child: number, name: string, path: string): Promise<void> {
  const about = (await waiting.read(child))?.[name] ?? notedInSettings(child, name)
  const file = await files.find(path)
  if (!about || !file) return
  const key = prefixOf(about) + name
  debugLog(`upLoadMp3:${key}`)
  const { result } = await requestMp3UploadToken(child, key, about)
  if (!result) return
  const reply = await uploadToStorage({ token: result.token, key, file })
  debugLog(JSON.stringify(reply))
  // The child may have read the line again meanwhile.
  if ((await files.find(path))?.lastModified !== file.lastModified) return
  await files.remove(pathOf(child, name))
  debugLog('File deleted successfully')
  await waiting.change(({ [name]: _sent, ...others } = {}) => (Object.keys(others).length ? others : undefined), child)
}

/** The details of a recording that has waited since before the app was updated. */
function notedInSettings(child: number, name: string): Details | undefined {
  const { success, output } = safeParse(details, parseJson(appSettings.getText(`${child}voice:${name}`) ?? ''))
  return success ? output : undefined
}

const prefixOf = ({ text }: Details) => (text === undefined ? 'qyv_voices/' : 'jw_voices/')
const uploadToken = object({ token: string() })

/** Asks for the storage's token. Another child may have signed in since, so the recording's own child is named. */
async function requestMp3UploadToken(child: number, key: string, about: Details) {
  const service = about.text === undefined ? api : formApi
  return service.postQuiet('/v1/qiniu/mp3UpToken', { ...about, key }, { result: uploadToken, child })
}

const pendingUploadDir = (child: number) => `${notesOfChild(child)}/voices`
const pathOf = (child: number, name: string) => `${pendingUploadDir(child)}/${name}`

/** The file name for a key. Keys are made of sentences, and games send their own: none may lead out of its folder. */
export function uploadNameOf(key: string): string {
  const name = key.includes('?') || !key.includes('.mp3') ? `${key.replaceAll('?', '')}.mp3` : key
  return name.replaceAll(/[/\\\p{Cc}]/gu, '_').replace(/^\.+/, '')
}
