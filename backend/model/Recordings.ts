import { randomUUID } from 'node:crypto'
import { copyFileSync, existsSync, mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { writeAtomically } from './writeAtomically'

const lifetime = 60 * 60 * 1000
const mostOfOneChild = 300
/** The largest recording in bytes: 20 times what a child needs who reads for 21 seconds, which is the limit. */
const largest = 4_000_000

interface Token {
  childId: number
  key: string
  until: number
}

/**
 * The MP3 files of what children have read aloud, in one folder for each child. A recording is only taken with a token,
 * once.
 */
export class Recordings {
  private readonly expected = new Map<string, Token>()
  private readonly lent = new Map<string, Token>()

  constructor(
    private readonly folder: string,
    private readonly now: () => number,
  ) {}

  expect(childId: number, key: string): string {
    return this.hand(this.expected, childId, key)
  }

  /** A token with which anybody can hear a recording for an hour; nothing where there is no recording. */
  lend(childId: number, key: string): string | undefined {
    return existsSync(this.pathOf(childId, key)) ? this.hand(this.lent, childId, key) : undefined
  }

  private hand(tokens: Map<string, Token>, childId: number, key: string): string {
    for (const [token, { until }] of tokens) if (until < this.now()) tokens.delete(token)
    const own = [...tokens].filter(([, one]) => one.childId === childId)
    for (const [token] of own.slice(0, 1 - mostOfOneChild)) tokens.delete(token)
    const token = randomUUID()
    tokens.set(token, { childId, key, until: this.now() + lifetime })
    return token
  }

  /** The path of the file that was lent with this token. */
  find(token: string): string | undefined {
    const lent = this.lent.get(token)
    return lent && lent.until >= this.now() ? this.pathOf(lent.childId, lent.key) : undefined
  }

  private readonly pathOf = (childId: number, key: string) => join(this.folder, `${childId}`, fileNameOf(key))

  /** Saves a recording; false where its token isn't valid, or the file is too large. */
  take(token: string, key: string, content: Uint8Array): boolean {
    const expected = this.expected.get(token)
    if (!expected || expected.key !== key || expected.until < this.now() || content.length > largest) return false
    this.expected.delete(token)
    const folder = join(this.folder, `${expected.childId}`)
    mkdirSync(folder, { recursive: true })
    writeAtomically(this.pathOf(expected.childId, key), content)
    this.forgetOldest(folder)
    return true
  }

  /** Copies a recording to another child, under another name; false where there is none. */
  copy(childId: number, key: string, newId: number, newKey: string): boolean {
    const recording = this.pathOf(childId, key)
    if (!existsSync(recording)) return false
    mkdirSync(join(this.folder, `${newId}`), { recursive: true })
    copyFileSync(recording, this.pathOf(newId, newKey))
    return true
  }

  /** Removes a child's recordings, and the tokens of those that are still being sent. */
  forget(childId: number): void {
    for (const tokens of [this.expected, this.lent])
      for (const [token, one] of tokens) if (one.childId === childId) tokens.delete(token)
    rmSync(join(this.folder, `${childId}`), { recursive: true, force: true })
  }

  private forgetOldest(folder: string): void {
    const files = readdirSync(folder).map(name => ({ name, written: statSync(join(folder, name)).mtimeMs }))
    files.sort((one, other) => other.written - one.written)
    for (const { name } of files.slice(mostOfOneChild)) rmSync(join(folder, name), { force: true })
  }
}

/** The file's name for a recording's key: its last part, without anything that means something to a file system. */
function fileNameOf(key: string): string {
  const name = key.split('/').at(-1) ?? ''
  return `${name
    .replace(/\.mp3$/, '')
    .replaceAll(/[^\p{L}\p{N}' _-]/gu, '_')
    .slice(0, 80)}.mp3`
}
