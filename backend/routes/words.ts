import { array, maxLength, optional, pipe, safeParse, string } from 'valibot'
import { textbooks, wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { text, whole } from '../http/fields'
import { letterTimes, speak } from '../resources/speech'

/** Names that are spoken, and textbooks. */
export const words: Endpoints = {
  /** The child's name as each role says it. The body is a list of roles. */
  'POST /v1/userNameVoice/getQyvNameVoiceList': forChild({}, async ({ profile }, _fields, _services, request) => {
    const roles = safeParse(pipe(array(string()), maxLength(50)), request.body)
    if (!roles.success) throw new Refusal('参数错误', 'COMM_ERR')
    const name = profile.name ?? ''
    // The voices speak English only.
    if (!/[a-z]/i.test(name)) return []
    return Promise.all(
      roles.output.map(async roleName => {
        const speech = await speak(name, roleName)
        const voiceJson = {
          audio_base64: speech.mp3.toString('base64'),
          character_start_times_seconds: letterTimes(name, speech),
        }
        return { roleName, userName: name, voiceJson }
      }),
    )
  }),

  /** What a dictation needs of each word. The body is a list of ids. */
  'POST /v1/word/wordBase': forChild({}, (_child, _fields, _services, request) => {
    const wordIds = safeParse(pipe(array(string()), maxLength(500)), request.body)
    if (!wordIds.success) throw new Refusal('参数错误', 'COMM_ERR')
    const words = wordsOf({ wordIds: wordIds.output })
    return words.map(({ id, en, zh }) => ({ word_id: id, word: en, wordZh: zh, image: id, voice: en }))
  }),

  'GET /v1/stuBookInfo/unitBaseInfo': forChild({ bookUnitId: optional(whole) }, () => undefined),

  'GET|POST /v1/book/unitList': forChild({ fullShortname: text }, (_child, { fullShortname }) => {
    const index = textbooks.findIndex(book => book.id === fullShortname)
    const book = textbooks[index]
    if (!book) throw new Refusal('没有这本教材', 'COMM_ERR')
    return book.units.map(unit => {
      const id = (index + 1) * 100 + unit.number
      return {
        unitId: id,
        bookUnitId: id,
        unitFullTitle: `Unit ${unit.number} ${unit.title}`,
        pageStart: unit.pageStart,
      }
    })
  }),
}
