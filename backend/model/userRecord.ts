import { type Account, isGuest } from './account'
import { coinChanges } from './ledger'
import { currentAdventure } from './progress'

/** The signed-in user as the app reads it, at sign-in and with each refresh. */
export function userRecord(account: Account) {
  const { id, profile, address } = account
  const changes = coinChanges(account).map(({ coins }) => coins)
  const sum = (some: number[]) => some.reduce((all, coins) => all + coins, 0)
  const customer = {
    isFinishGuide: account.guideFinished,
    ...address,
    totalScore: sum(changes.filter(coins => coins > 0)),
    usedScore: -sum(changes.filter(coins => coins < 0)),
    restScore: sum(changes),
  }
  return {
    id,
    wuzUserId: id,
    nickname: profile.name ?? '',
    isNew: !profile.name,
    thirdAccountType: accountType(account),
    onlineHour: Math.floor(account.studySeconds / 3600),
    isAddTeacher: account.teacher?.done ?? false,
    stuInfo: studentRecord(account),
    ...(isGuest(account) ? { guestCustomer: customer } : { customer }),
  }
}

function accountType(account: Account): 'GUEST' | 'WECHAT' | 'PHONE' {
  if (isGuest(account)) return 'GUEST'
  return account.chatId ? 'WECHAT' : 'PHONE'
}

export function studentRecord(child: Account) {
  const { id, phone: mobile, clazz, profile } = child
  return { id, mobile, maxLessonId: currentAdventure(child).id, realName: clazz?.realName, ...profile }
}
