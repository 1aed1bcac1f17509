import { makeAutoObservable } from 'mobx'
import { forgetChild } from './childState'
import type { StudentInfo, UserInfo, UserInfoExtra } from './UserInfo'

/** Who is signed in. Screens watch it. */
export class UserAccount {
  static readonly instance = new UserAccount()

  info?: UserInfo
  /**
   * The last signed-in child; it stays after a sign-out, since pages that close may still note something of it. 0
   * before anybody was here.
   */
  latestId = 0

  constructor() {
    makeAutoObservable(this)
  }

  get isGuest(): boolean {
    const { role, thirdAccountType } = this.info ?? {}
    return [role, thirdAccountType].some(kind => kind?.includes('GUEST'))
  }

  /** What the child has told about itself. */
  get student(): StudentInfo {
    return this.info?.stuInfo ?? {}
  }

  /** How everybody in the lessons calls the child: a guest has told no name, and says "I'm …" all the same. */
  get nameInLessons(): string {
    return this.student.name || 'Danny'
  }

  get extra(): UserInfoExtra | undefined {
    return this.info
  }

  setInfo({ customer, guestCustomer, ...info }: UserInfo): void {
    // A server without a record of the child still has it greeted by a name.
    const stuInfo = info.stuInfo ?? { name: 'danny' }
    this.info = { ...info, ...(customer ?? guestCustomer), stuInfo, mobile: info.mobile ?? stuInfo.mobile }
    this.latestId = info.id
  }

  setStudent(student: StudentInfo): void {
    if (this.info) this.info.stuInfo = student
  }

  forget(): void {
    this.info = undefined
    forgetChild()
  }
}

export const isGuestUser = () => UserAccount.instance.isGuest
