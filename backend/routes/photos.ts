import { instance } from 'valibot'
import { readHandwriting } from '../handwriting'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'

export const photos: Endpoints = {
  'POST /v1/image/wordsOCR': forChild({ file: instance(File) }, async (_child, { file }, { log }) => {
    const photo = new Uint8Array(await file.arrayBuffer())
    return readHandwriting(photo).catch(error => {
      log(`no handwriting was read: ${error}`)
      throw new Refusal('看不清这张照片，请再拍一张')
    })
  }),
}
