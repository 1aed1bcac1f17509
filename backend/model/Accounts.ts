import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Account, newAccount, readAccount } from './account'

const mostAccounts = 2000

/** All children, one file each, so that a child's change never rewrites another's. */
export class Accounts {
  private readonly all = new Map<number, Account>()
  private readonly saved = new Map<number, string>()
  private nextId = 10_001

  constructor(
    private readonly folder: string,
    private readonly now: () => number,
    private readonly log: (line: string) => void,
  ) {
    mkdirSync(folder, { recursive: true })
    for (const name of readdirSync(folder)) this.load(name)
  }

  byId = (id: number): Account | undefined => this.all.get(id)
  byPhone = (phone: string): Account | undefined => this.find(account => account.phone === phone)
  byGuestId = (guestId: string): Account | undefined => this.find(account => account.guestId === guestId)

  find(fits: (account: Account) => boolean): Account | undefined {
    for (const account of this.all.values()) if (fits(account)) return account
    return undefined
  }

  add(known: { phone?: string; guestId?: string }): Account {
    const account = newAccount(this.nextId++, this.now(), known)
    this.all.set(account.id, account)
    this.makeRoom(account)
    return account
  }

  /** Writes the account when it changed. Another file is renamed into its place: a crash leaves the old or the new one. */
  save(account: Account): void {
    const text = JSON.stringify(account)
    if (this.saved.get(account.id) === text || !this.all.has(account.id)) return
    const path = this.pathOf(account.id)
    writeFileSync(`${path}.new`, text)
    renameSync(`${path}.new`, path)
    this.saved.set(account.id, text)
  }

  remove({ id }: Account): void {
    this.all.delete(id)
    this.saved.delete(id)
    rmSync(this.pathOf(id), { force: true })
  }

  private load(name: string): void {
    const path = join(this.folder, name)
    if (name.endsWith('.new')) rmSync(path)
    if (!name.endsWith('.json')) return
    try {
      const text = readFileSync(path, 'utf8')
      const account = readAccount(JSON.parse(text))
      this.all.set(account.id, account)
      this.saved.set(account.id, text)
      this.nextId = Math.max(this.nextId, account.id + 1)
    } catch (error) {
      this.log(`${path} can't be read and is set aside: ${error}`)
      renameSync(path, `${path}.unreadable`)
    }
  }

  private makeRoom(newest: Account): void {
    if (this.all.size <= mostAccounts) return
    const others = [...this.all.values()].filter(account => account !== newest)
    this.remove(others.reduce((oldest, account) => (account.seenAt < oldest.seenAt ? account : oldest)))
  }

  private readonly pathOf = (id: number): string => join(this.folder, `${id}.json`)
}
