/*
 * Gets a photo from the camera page, has the server read it, and returns the picture together with
 * the words. If no dictated word is among them, the same picture is turned by half a circle and
 * read once more. The returned bitmap belongs to the caller, who has to close it. Without
 * permission, a file or a readable word, the result is undefined.
 */
import { array, nullish, number, object, string } from 'valibot'
import { ApiError } from '@/core/net/ApiError'
import { formApi } from '@/core/net/api'
import { notices } from '@/core/notices'
import { ensurePhotoPermission } from '@/core/permissions'
import { pushRouteForResult } from '@/core/routes/mainRouter'
import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { findWords, type ReadWord } from './findWords'

export interface PhotographedPaper {
  photo: ImageBitmap
  words: readonly ReadWord[]
}

const tryAgain = '看不清照片上的单词，请再拍一张！'

/** The child photographs its paper, and the server reads the words. Nothing where that fails: the child has been told why. */
export async function photographPaper(
  dictated: readonly string[],
  signal: AbortSignal,
): Promise<PhotographedPaper | undefined> {
  if (!(await ensurePhotoPermission())) return undefined
  const path = await pushRouteForResult('/camera_screen')
  const file = typeof path === 'string' ? await files.find(path) : undefined
  if (!file) return undefined
  try {
    const words = await recognizeWords(file, signal)
    if (!words) return undefined
    // Decoded only after the first reading has succeeded, so the returns above have no bitmap to
    // close.
    const photo = await createImageBitmap(file)
    if (shows(words, dictated)) return { photo, words }
    // Whoever sits opposite holds the paper upside down.
    const turned = await turnAround(photo)
    // If this second reading is refused, the words of the first one still count below.
    const turnedWords = await recognizeWords(turned, signal)
    if (turnedWords && shows(turnedWords, dictated)) {
      photo.close()
      // The places of these words belong to the turned picture, so the bitmap must be made from
      // that one too.
      return { photo: await createImageBitmap(turned), words: turnedWords }
    }
    // Without a single word, the photo was dark or showed no paper: that says nothing about the child.
    if (words.length) return { photo, words }
    photo.close()
    notices.toast(tryAgain)
  } catch (error) {
    if (!(error instanceof ApiError)) notices.toast(tryAgain)
    logFailure(error)
  }
  return undefined
}

/**
 * One match is enough: with 'pear' and 'plum' dictated, a paper showing only 'Plum' passes.
 */
const shows = (words: readonly ReadWord[], dictated: readonly string[]) => findWords(dictated, words).found.length > 0

async function turnAround(photo: ImageBitmap): Promise<Blob> {
  const { width, height } = photo
  const canvas = new OffscreenCanvas(width, height)
  const pen = canvas.getContext('2d')
  // Turning about the corner (0, 0) alone would put the picture outside the canvas. With the
  // origin moved first, its corner (0, 0) lands at (width, height) and the opposite one at (0, 0).
  pen?.translate(width, height)
  pen?.rotate(Math.PI)
  pen?.drawImage(photo, 0, 0)
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })
}

const point = object({ x: number(), y: number() })
const readWord = object({ word: string(), vertices: array(point) })

async function recognizeWords(photo: Blob, signal: AbortSignal): Promise<ReadWord[] | undefined> {
  const body = new FormData()
  body.append('file', photo, 'photo.jpg')
  const reply = await formApi.post('/v1/image/wordsOCR', body, {
    result: nullish(array(readWord)),
    offline: 'giveUp',
    signal,
  })
  // An empty list means that the photo was read but held no words, so it is still tried the other
  // way round; undefined means that the reading failed.
  if (reply?.ok) return reply.result ?? []
  if (reply) notices.toast(reply.msg || tryAgain)
  return undefined
}
