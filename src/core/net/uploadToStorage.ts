import { buildSettings } from '../buildSettings'
import { ApiError } from './ApiError'
import { exchange } from './exchange'
import { parseJson } from './parseJson'

interface Upload {
  /** The token that the service gives for each file. */
  token: string
  /** Where the file goes; without it, the token says that. */
  key?: string
  file: File
}

/**
 * Sends a recording or a photo to the storage, which belongs to somebody else: it learns nothing about the child's
 * sign-in. One try: a file that doesn't arrive stays with the caller.
 */
export async function uploadToStorage({ token, key, file }: Upload): Promise<unknown> {
  const body = new FormData()
  body.set('token', token)
  if (key) body.set('key', key)
  body.set('file', file)
  const address = buildSettings.storageAddress
  const asked = { path: address, body }
  const answer = await exchange(asked, { address, method: 'POST', body, timeoutMs: 60_000 })
  if (answer.status < 200 || answer.status > 299) throw new ApiError('badResponse', asked, '', answer)
  return parseJson(answer.text)
}
