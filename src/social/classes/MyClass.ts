import { buildSettings } from '@/core/buildSettings'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { UserAccount } from '@/core/user/UserAccount'
import { childFace, unknownFace } from '@/ui/pictures/childFace'
import { shareWebPageToChat } from '../sharing/shareToChat'
import { type ClassStudent, loadClassBase } from './classApi'
import { classMembership } from './classMembership'
import { offerToLeave } from './offerToLeave'
import { returnToUnitPage } from './returnToUnitPage'

/** The panel over the page: none ("wait"), an invitation to classmates, or a welcome. */
type MyClassPanel = 'wait' | 'invite' | 'success'

/** The page of a class that has too few children for a ranking. */
export class MyClass extends ScreenState {
  private classId = 0

  constructor(public panel: MyClassPanel) {
    super()
  }

  override async load(): Promise<void> {
    const record = await this.need(loadClassBase())
    this.classId = record.clazzId
    classMembership.take(record)
    classMembership.students = record.stuList
  }

  /** Closes the panel over the page first. */
  override back(): boolean {
    if (this.panel === 'wait') returnToUnitPage()
    else this.panel = 'wait'
    return true
  }

  show(panel: MyClassPanel): void {
    this.panel = panel
  }

  /** The child among its classmates; of two with one English name, nobody knows here which one it is. */
  private get child(): ClassStudent | undefined {
    const { name } = UserAccount.instance.student
    const [child, ...others] = classMembership.students.filter(({ nickname }) => nickname === name)
    return others.length ? undefined : child
  }

  /** The child's name in its class. */
  get inviter(): string {
    const { realName, name } = UserAccount.instance.student
    return this.child?.realName || realName || name || ''
  }

  faceOf(student: ClassStudent | undefined): string {
    return student?.headImg || (student && student === this.child ? childFace() : unknownFace)
  }

  async shareClassInvitation(): Promise<void> {
    const query = new URLSearchParams({ uid: `${AppState.instance.userId}`, cid: `${this.classId}` })
    await this.own(
      shareWebPageToChat({
        address: `${buildSettings.webAddress}/share/index.html#/pages/share/index?${query}`,
        title: '',
        description: `${this.inviter}邀请你加入${classMembership.classTitle}，开始英语教材同步学习！`,
        picture: 'assets/x/images/figmas/image_cjbj.png',
      }),
    )
  }

  leave(): Promise<void> {
    return offerToLeave(this)
  }
}
