import { array, maxLength, pipe, safeParse, string } from 'valibot'
import { type Word, wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { wordStudy } from '../lessons/textbooks'
import { letterTimes, speak } from '../resources/speech'

/** The words of a request whose body is a list of ids. */
function wordsIn(body: unknown): Word[] {
  const wordIds = safeParse(pipe(array(string()), maxLength(500)), body)
  if (!wordIds.success) throw new Refusal('参数错误', 'COMM_ERR')
  return wordsOf({ wordIds: wordIds.output })
}

/** Endpoints for names that are spoken, and for words to learn or to write. */
export const words: Endpoints = {
  /** The sound files with the child's name, for a list of roles. */
  'POST /v1/userNameVoice/getQyvNameVoiceList': forChild({}, async ({ profile }, _fields, _services, request) => {
    const roles = safeParse(pipe(array(string()), maxLength(50)), request.body)
    if (!roles.success) throw new Refusal('参数错误', 'COMM_ERR')
    const name = profile.name ?? ''
    // A name without English letters has no file, as the voices speak English only.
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

  /** The words of a dictation. */
  'POST /v1/word/wordBase': forChild({}, (_child, _fields, _services, request) =>
    wordsIn(request.body).map(({ id, en, zh }) => ({ word_id: id, word: en, wordZh: zh, image: id, voice: en })),
  ),

  'POST /v1/word/wordStudy': forChild({}, (_child, _fields, _services, request) => wordStudy(wordsIn(request.body))),
}
