import {
  existsSync,
  linkSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import { join } from 'node:path'
import { type Account, newAccount, readAccount } from './account'
import { completeOldCourses } from './progress'

const mostAccounts = 2000

interface Kept {
  account: Account
  text: string
  /** Tells whether the file is still the one that was read or written here. */
  stamp: string
}

/**
 * All children, one file each, so that a child's change never rewrites another's. The files are the truth: several
 * servers may work on the same folder, such as one for the developer and one for a picture.
 */
export class Accounts {
  private readonly kept = new Map<number, Kept>()
  private readonly firstFreePath: string

  constructor(
    private readonly folder: string,
    private readonly now: () => number,
    private readonly log: (line: string) => void,
  ) {
    mkdirSync(folder, { recursive: true })
    this.firstFreePath = join(folder, 'first-free-number')
    for (const name of readdirSync(folder)) if (this.isLeftOver(name)) rmSync(join(folder, name), { force: true })
    this.look()
  }

  byId(id: number): Account | undefined {
    const stamp = this.stampOf(id)
    if (!stamp) this.kept.delete(id)
    else if (this.kept.get(id)?.stamp !== stamp) this.load(id, stamp)
    return this.kept.get(id)?.account
  }

  byPhone = (phone: string): Account | undefined => this.find(account => account.phone === phone)
  byGuestId = (guestId: string): Account | undefined => this.find(account => account.guestId === guestId)

  find(fits: (account: Account) => boolean): Account | undefined {
    return this.look().find(fits)
  }

  filter(fits: (account: Account) => boolean): Account[] {
    return this.look().filter(fits)
  }

  add(known: { phone?: string; guestId?: string }): Account {
    const others = this.look()
    if (others.length >= mostAccounts) this.remove(others.reduce((a, b) => (a.seenAt <= b.seenAt ? a : b)))
    for (let id = Math.max(this.firstFree(), ...others.map(other => other.id + 1)); ; id++) {
      const account = newAccount(id, this.now(), known)
      const written = this.write(id, JSON.stringify(account))
      try {
        // Fails where another server has just given this number away.
        linkSync(written, this.pathOf(id))
        this.keep(account)
        return account
      } catch (error) {
        if (!(error instanceof Error && 'code' in error && error.code === 'EEXIST')) throw error
      } finally {
        rmSync(written)
      }
    }
  }

  /** Another file is renamed into the account's place: a crash leaves the old one or the new one. */
  save(account: Account): void {
    const known = this.kept.get(account.id)
    const text = JSON.stringify(account)
    if (!known || known.text === text) return
    renameSync(this.write(account.id, text), this.pathOf(account.id))
    this.keep(account)
  }

  /** Beside the account's place, where a crash can leave half a file without harm. */
  private write(id: number, text: string): string {
    const written = `${this.pathOf(id)}.${process.pid}`
    writeFileSync(written, text)
    return written
  }

  remove({ id }: Account): void {
    // What a device still has of this child must never become another's.
    writeFileSync(this.firstFreePath, `${Math.max(this.firstFree(), id + 1)}`)
    this.kept.delete(id)
    rmSync(this.pathOf(id), { force: true })
  }

  private firstFree(): number {
    return existsSync(this.firstFreePath) ? Number(readFileSync(this.firstFreePath, 'utf8')) : 10_001
  }

  private look(): Account[] {
    const ids = readdirSync(this.folder).flatMap(name => /^(\d+)\.json$/.exec(name)?.[1] ?? [])
    return ids.flatMap(id => this.byId(Number(id)) ?? [])
  }

  private load(id: number, stamp: string): void {
    const path = this.pathOf(id)
    try {
      const text = readFileSync(path, 'utf8')
      this.kept.set(id, { account: completeOldCourses(readAccount(JSON.parse(text))), text, stamp })
    } catch (error) {
      this.log(`${path} can't be read and is set aside: ${error}`)
      this.kept.delete(id)
      renameSync(path, `${path}.unreadable`)
    }
  }

  private keep(account: Account): void {
    this.kept.set(account.id, { account, text: JSON.stringify(account), stamp: this.stampOf(account.id) ?? '' })
  }

  private stampOf(id: number): string | undefined {
    const file = statSync(this.pathOf(id), { throwIfNoEntry: false })
    return file && `${file.ino} ${file.mtimeMs}`
  }

  private isLeftOver(name: string): boolean {
    const file = statSync(join(this.folder, name), { throwIfNoEntry: false })
    return /\.json\.\d+$/.test(name) && file !== undefined && Date.now() - file.mtimeMs > 60_000
  }

  private readonly pathOf = (id: number): string => join(this.folder, `${id}.json`)
}
