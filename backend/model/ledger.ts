import type { Account, LedgerEntry } from './account'
import { dayOf } from './days'

type Money = 'gems' | 'coins'
type Change = Pick<LedgerEntry, 'cause' | 'about' | 'at'> & Partial<LedgerEntry>

/** What brings gems and coins. The app explains coins to parents with the same figures. */
export const earnings = {
  card: { gems: 20, coins: 20 },
  game: { gems: 5 },
  gamesADay: 3,
  share: { coins: 5 },
} as const

export const balanceOf = (child: Account, money: Money): number =>
  child.ledger.reduce((sum, entry) => sum + entry[money], 0)

export const hasCounted = (child: Account, cause: string): boolean => child.ledger.some(entry => entry.cause === cause)

/** Adds a change; false where its cause has counted before. */
export function enter(child: Account, change: Change): boolean {
  if (hasCounted(child, change.cause)) return false
  child.ledger.push({ gems: 0, coins: 0, shields: 0, ...change })
  return true
}

/** Pays for something; false where the child hasn't enough. What was paid before is true, and isn't paid again. */
export function pay(child: Account, change: Change): boolean {
  const suffices = (['gems', 'coins'] as const).every(money => balanceOf(child, money) + (change[money] ?? 0) >= 0)
  return hasCounted(child, change.cause) || (suffices && enter(child, change))
}

export const has = (child: Account, item: number): boolean => child.ledger.some(entry => entry.item === item)

/** Gives the child a thing of which one is enough. Its cause is its own number, so that it comes once, whichever way. */
export const getItem = (child: Account, item: number, change: Omit<Change, 'cause'>): boolean =>
  pay(child, { ...change, cause: `item ${item}`, item })

export function earnForGame(child: Account, now: number): void {
  for (let count = 1; count <= earnings.gamesADay; count++) {
    const cause = `game ${dayOf(now)} ${count}`
    if (enter(child, { cause, about: '完成游戏', at: now, ...earnings.game })) return
  }
}

/** All changes of coins, the newest first. */
export const coinChanges = ({ ledger }: Account): LedgerEntry[] =>
  ledger.filter(({ coins }) => coins).sort((one, other) => other.at - one.at)

/**
 * Takes over the ledger of a guest who turns out to be this child. What both have earned counts once. Then the guest's
 * purchases follow, as far as there is enough for them.
 */
export function takeLedger(child: Account, guest: Account): void {
  const isPurchase = ({ gems, coins }: LedgerEntry) => gems < 0 || coins < 0
  for (const entry of guest.ledger) if (!isPurchase(entry)) enter(child, entry)
  for (const entry of guest.ledger) if (isPurchase(entry)) pay(child, entry)
}
