import { formApi } from '@/core/net/api'
import { notices } from '@/core/notices'
import { lessonState } from '../lessonState'
import { openLesson } from '../openLesson'

/** A lesson of its own. Gives what the lesson page was closed with; nothing where none began. */
export function startDictation(wordIds: string[]): Promise<unknown> {
  return openLesson(async () => {
    const reply = await formApi.post('/v1/word/wordBase', wordIds, { json: true })
    if (!reply?.ok) {
      notices.toast(`获取单词听写数据失败！${reply?.errCode ?? ''}`)
      return undefined
    }
    const script = { scripts: [{ type: 'word_lw', words: reply.result }] }
    lessonState.script = script
    return { lesson: { script }, page: { learnType: 'textbook' } }
  })
}
