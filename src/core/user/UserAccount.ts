import { makeAutoObservable } from 'mobx'
import { AppState } from '../startup/AppState'
import type { StudentInfo, UserInfo, UserInfoExtra } from './UserInfo'

/** Who is signed in. Screens watch it. */
export class UserAccount {
  static readonly instance = new UserAccount()

  info?: UserInfo = undefined

  constructor() {
    makeAutoObservable(this)
  }

  get isGuest(): boolean {
    return this.info?.role?.includes('GUEST') ?? false
  }

  get student(): StudentInfo | undefined {
    return this.info?.stuInfo ?? undefined
  }

  get extra(): UserInfoExtra | undefined {
    return this.info?.customer ?? this.info?.guestCustomer ?? undefined
  }

  setInfo(info: UserInfo): void {
    this.info = info
    const state = AppState.instance
    state.userId = info.id
    state.siblingUserId = info.wuzUserId ?? 0
    state.mobile = info.mobile ?? ''
    state.stuInfo = info.stuInfo ?? { name: 'danny' }
  }

  setStudent(student: StudentInfo): void {
    if (this.info) this.info.stuInfo = student
    AppState.instance.stuInfo = student
  }

  forget(): void {
    this.info = undefined
    AppState.instance.forgetChild()
  }
}

export const isGuestUser = () => UserAccount.instance.isGuest
