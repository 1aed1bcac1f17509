import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { UserAccount } from '@/core/user/UserAccount'

const product = '小团獭KIV'
export const kinds = ['违规内容举报', '效果问题', '产品功能问题', '指导师服务问题', '产品建议优化'] as const
export const modules = ['大冒险', '卡片', '绘本', '游戏', '儿歌', '宝贝秀', 'TovrinTv'] as const

/** The page on which parents write to the makers of the app. */
export class Feedback extends ScreenState {
  kind = ''
  module = ''
  story = ''
  contact = UserAccount.instance.info?.mobile ?? ''
  writingContact = false
  private sending = false

  chooseKind(kind: string): void {
    this.kind = kind
  }

  /** Chooses the subject of the letter. A second tap removes the choice, since a letter needs no subject. */
  chooseModule(module: string): void {
    this.module = this.module === module ? '' : module
  }

  tell(story: string): void {
    this.story = story
  }

  writeContact(contact: string): void {
    this.contact = contact
  }

  noteWriting(writing: boolean): void {
    this.writingContact = writing
  }

  get missing(): string | undefined {
    if (!this.kind) return '请选一选是哪一类'
    return this.story.trim() ? undefined : '请写一写发生了什么'
  }

  async send(): Promise<void> {
    if (this.missing) {
      notices.toast(this.missing)
      return
    }
    if (this.sending) return
    this.sending = true
    const { kind, module, story, contact } = this
    const letter = { product, kind, module, story: story.trim(), contact: contact.trim() }
    const reply = await this.ask(api.post('/v1/userStudent/saveFeedback', letter, { refusal: '提交失败，请稍后重试' }))
    this.sending = false
    if (!reply?.ok) return
    notices.toast('收到啦，谢谢你告诉我们！')
    popCurrentPage()
  }
}
