/*
 * Lets the child write a new name for its class; the text is kept by WrittenAnswer, and confirm
 * checks and sends it.
 */
import { useMemo } from 'react'
import { notices } from '@/core/notices'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { changeClassName } from './classApi'
import { AnswerField, WrittenAnswer } from './WrittenAnswer'

class ClassNameChange extends WrittenAnswer {
  async confirm(): Promise<void> {
    // A name of nothing but spaces becomes empty here and is refused before a request is made.
    const name = this.text.trim()
    if (!name) {
      notices.toast('请输入名字')
      return
    }
    const reply = await this.ask(changeClassName(name))
    // Only null and undefined count as no result; a result of 0 or false still brings the message.
    if (reply?.result != null) notices.toast('名字修改成功')
  }
}

export default screen(ClassNameChange, ({ state }) => {
  const input = useMemo(() => () => <AnswerField state={state} label="名字" maxLength={20} />, [state])
  return (
    <LayoutScreen
      layout="fixName"
      fit="fitHeight"
      pictures={{ img_avatar_mr: childFace() }}
      nodes={{ input }}
      taps={{ btn_back: () => popCurrentPage(), confirm: state.confirm }}
    />
  )
})
