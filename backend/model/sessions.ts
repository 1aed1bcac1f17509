import { createHash, randomBytes } from 'node:crypto'
import type { Accounts } from './Accounts'
import type { Account, Session } from './account'
import { day } from './days'

interface TokenPair {
  accessToken: string
  refreshToken: string
}

const mostDevices = 8

export function openSession(account: Account, now: number, replaces?: string): TokenPair {
  const pair = { accessToken: newToken(account), refreshToken: newToken(account) }
  const session = {
    access: digest(pair.accessToken),
    refresh: digest(pair.refreshToken),
    accessEnds: now + 7 * day,
    refreshEnds: now + 90 * day,
    replaces,
  }
  account.sessions = [...account.sessions.filter(open => open.refreshEnds > now), session].slice(-mostDevices)
  account.seenAt = now
  return pair
}

/**
 * Gives a new pair of tokens for a refresh token. The old pair stays valid until the new one is used, as the reply with
 * it may get lost.
 */
export function renewSession(accounts: Accounts, refreshToken: string, now: number): [Account, TokenPair] | undefined {
  const account = accountOf(accounts, refreshToken)
  const session = account?.sessions.find(open => open.refresh === digest(refreshToken) && open.refreshEnds > now)
  if (!account || !session) return undefined
  endReplaced(account, session)
  return [account, openSession(account, now, session.refresh)]
}

function endReplaced(account: Account, { replaces, ...session }: Session): void {
  if (!replaces) return
  account.sessions = account.sessions.filter(
    open => open.refresh === session.refresh || (open.refresh !== replaces && open.replaces !== replaces),
  )
}

export function signedInChild(accounts: Accounts, accessToken: string, now: number): Account | undefined {
  const account = accountOf(accounts, accessToken)
  const session = account?.sessions.find(open => open.access === digest(accessToken) && open.accessEnds > now)
  if (!account || !session) return undefined
  endReplaced(account, session)
  return account
}

/** A new token. It begins with the child's number, by which its account is found. */
function newToken(account: Account): string {
  return `${account.id}.${randomBytes(24).toString('base64url')}`
}

function accountOf(accounts: Accounts, token: string): Account | undefined {
  return accounts.byId(Number(token.split('.')[0]))
}

function digest(token: string): string {
  return createHash('sha256').update(token).digest('base64url')
}
