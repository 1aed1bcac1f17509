import { linkSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { type Account, newAccount, readAccount } from './account'
import { completeOldCourses } from './progress'
import { writeAtomically, writeTemporary } from './writeAtomically'

const firstNumber = 10_001
/** The most characters in a child's file. A child that learns every day for years doesn't fill it. */
const mostLetters = 4_000_000

interface KeptAccount {
  account: Account
  text: string
  /** Tells whether the file is still the one that was read or written here. */
  stamp: string
}

/**
 * All children, one file each, so that saving one child never rewrites another. The files hold the truth, not the
 * memory: several servers may work on the same folder, such as one for the developer and one for a picture.
 */
export class Accounts {
  private readonly kept = new Map<number, KeptAccount>()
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
    for (let id = this.firstFree(); ; id++) {
      const account = newAccount(id, this.now(), known)
      const text = JSON.stringify(account)
      const written = writeTemporary(this.pathOf(id), text)
      try {
        // This fails where another server has just created a child with this number.
        linkSync(written, this.pathOf(id))
        this.keep(account, text)
        return account
      } catch (error) {
        if (!isCalled(error, 'EEXIST')) throw error
      } finally {
        rmSync(written)
      }
    }
  }

  hasChanged(account: Account): boolean {
    return this.kept.get(account.id)?.text !== JSON.stringify(account)
  }

  /**
   * Saves a child. This fails, and the child stays as it was, where the file couldn't be read again, or where another
   * server has written it meanwhile. The app then sends its request again.
   */
  save(account: Account): void {
    const keptAccount = this.kept.get(account.id)
    const text = JSON.stringify(account)
    if (!keptAccount || keptAccount.text === text) return
    try {
      if (text.length > mostLetters) throw new Error(`child ${account.id} has no room for more`)
      readAccount(JSON.parse(text))
      const isLatest = () => this.stampOf(account.id) === keptAccount.stamp
      if (!writeAtomically(this.pathOf(account.id), text, isLatest))
        throw new Error(`child ${account.id} was changed by another server`)
    } catch (error) {
      this.undo(account)
      throw error
    }
    this.keep(account, text)
  }

  /** Forgets whatever was changed in the child since it was saved. */
  undo({ id }: Account): void {
    this.kept.delete(id)
  }

  remove({ id }: Account): void {
    // The number is never used again: a device may still have data of this child, which must never become another's.
    writeAtomically(this.firstFreePath, `${Math.max(this.firstFree(), id + 1)}`)
    this.kept.delete(id)
    rmSync(this.pathOf(id), { force: true })
  }

  /** The first number above all that were ever given, also to removed children and to those whose file can't be read. */
  private firstFree(): number {
    const given = readdirSync(this.folder).map(name => Number.parseInt(name, 10) + 1)
    const noted = readIfThere(this.firstFreePath) ?? ''
    return Math.max(firstNumber, ...[...given, Number.parseInt(noted, 10)].filter(Number.isSafeInteger))
  }

  private look(): Account[] {
    const names = readdirSync(this.folder).filter(name => /^\d+\.json$/.test(name))
    return names.map(name => this.byId(Number.parseInt(name, 10))).filter(account => account !== undefined)
  }

  private load(id: number, stamp: string): void {
    this.kept.delete(id)
    const path = this.pathOf(id)
    // A disk that fails throws here, and the file stays where it is: it may be as good as ever.
    const text = readIfThere(path)
    if (text === undefined) return
    try {
      this.kept.set(id, { account: completeOldCourses(readAccount(JSON.parse(text))), text, stamp })
    } catch (error) {
      const aside = `${path}.unreadable`
      this.log(`CHILD ${id} IS MISSING: its file can't be read, and lies at ${aside}: ${error}`)
      renameSync(path, aside)
    }
  }

  private keep(account: Account, text: string): void {
    this.kept.set(account.id, { account, text, stamp: this.stampOf(account.id) ?? '' })
  }

  private stampOf(id: number): string | undefined {
    const file = statSync(this.pathOf(id), { throwIfNoEntry: false })
    return file && `${file.ino} ${file.mtimeMs}`
  }

  private isLeftOver(name: string): boolean {
    const file = statSync(join(this.folder, name), { throwIfNoEntry: false })
    return /\.\d+$/.test(name) && file !== undefined && Date.now() - file.mtimeMs > 60_000
  }

  private readonly pathOf = (id: number): string => join(this.folder, `${id}.json`)
}

/** The file's text; nothing where there is no file, as another server may have removed it. */
function readIfThere(path: string): string | undefined {
  try {
    return readFileSync(path, 'utf8')
  } catch (error) {
    if (isCalled(error, 'ENOENT')) return undefined
    throw error
  }
}

const isCalled = (error: unknown, code: string): boolean =>
  error instanceof Error && 'code' in error && error.code === code
