import type { CourseProgressType } from '@/core/enumerations'
import { formApi } from '@/core/net/api'
import { notices } from '@/core/notices'
import type { UnitContent } from './unitContent'

type Script = Record<string, unknown>

/** The script of a module, for the lesson page. Nothing where there is nothing to play, of which the child has been told. */
export async function moduleScript(module: CourseProgressType, contents: UnitContent[]): Promise<Script | undefined> {
  switch (module) {
    case 'WORD_LEARNING': {
      const scripts = await ask('/v1/word/wordStudy', contents, '获取单词学习数据失败！')
      return scripts && { scripts }
    }
    case 'WORD_DICTATION': {
      const words = await ask('/v1/word/wordBase', contents, '获取单词听写数据失败！')
      return words && { scripts: [{ type: 'word_lw', words }] }
    }
    case 'COURSE_LISTEN':
    case 'FOLLOW_READ': {
      const content = contents
        .filter(({ texts }) => texts?.length)
        .map(({ title, texts, words }) => ({ title, texts, words, character: 'moq' }))
      if (content.length) return { scripts: [{ type: 'assess_list', content }] }
      notices.toast('获取课程跟读数据失败！}')
      return undefined
    }
    case 'SCENARIO_DIALOGUE': {
      const scripts = contents.flatMap(({ title, scripts = [] }) =>
        scripts.map((script, index) => (index ? script : { ...script, title })),
      )
      if (scripts.length) return { dialogue_assess: true, scripts }
    }
  }
  notices.toast('没有可用数据:::')
  return undefined
}

/** Asks for the items of a module. An empty answer counts as none: no lesson opens that would end at once. */
async function ask(path: string, contents: UnitContent[], failure: string): Promise<unknown[] | undefined> {
  const wordIds = contents.map(({ word_id }) => word_id).filter(id => id !== undefined)
  const reply = await formApi.post(path, wordIds, { json: true, cache: 'whenSlow', offline: 'giveUp' })
  if (!reply) return undefined
  if (reply.ok && Array.isArray(reply.result) && reply.result.length) return reply.result
  notices.toast(failure + (reply.errCode ?? ''))
  return undefined
}
