import startSqlite, { type Database, type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm'
import programAddress from '@sqlite.org/sqlite-wasm/sqlite3.wasm?url'
import { heldElsewhere, type Row, type SqlValue } from './database'
import { isFull } from './fullDevice'
import { answerCalls } from './WorkerCalls'

const file = '/tinyvarn.db'
const version = 1
const timeoutMs = 5000

const calls = { query, close }
export type DatabaseWork = typeof calls
answerCalls(calls)

const start: (settings: { locateFile(): string }) => Promise<Sqlite3Static> = startSqlite
const poolSettings = {
  name: 'resources',
  /** The number of files: the database, its journal, and one more. */
  initialCapacity: 3,
  // Without the first, files that can't be had yet would be deleted; without the second, there would be no other try.
  preserveOnInitFailure: true,
  forceReinitIfPreviouslyFailed: true,
}

let sqlite: Promise<Sqlite3Static> | undefined
let pool: SAHPoolUtil | undefined
let opened: Promise<Database> | undefined
let giveBackLock = () => {}
let damaged = false
/**
 * True where the database couldn't be opened last time since the device was full: other files may have been removed by
 * now.
 */
let wasFull = false
/**
 * The database couldn't be opened, on a full device or one that was cleared meanwhile. Until the next start it lives in
 * memory, and files are looked through again.
 */
let isInMemory = false

async function query(sql: string, values: SqlValue[]): Promise<Row[]> {
  opened ??= open().catch(error => {
    opened = undefined
    letGo()
    throw error
  })
  const database = await opened
  try {
    const bind = values.length ? values : undefined
    return database.exec({ sql, bind, rowMode: 'object', returnValue: 'resultRows' }) as Row[]
  } catch (error) {
    if (isDamaged(error) && database.isOpen()) {
      await close()
      damaged = true
    }
    throw error
  }
}

async function close(): Promise<void> {
  if (!opened || isInMemory) return
  const closing = opened
  // The next query opens the database anew.
  opened = undefined
  const database = await closing.catch(() => undefined)
  if (!database) return
  database.close()
  letGo()
}

function letGo(): void {
  pool?.pauseVfs()
  giveBackLock()
}

async function open(): Promise<Database> {
  const program = await load()
  giveBackLock = await takeLock()
  try {
    pool = await acquireFiles(program)
  } catch (error) {
    if (error instanceof Error && error.name === heldElsewhere) throw error
    if (isFull(error) && !wasFull) {
      wasFull = true
      throw error
    }
    console.warn(`the database lasts as long as the app: ${error}`)
    isInMemory = true
    giveBackLock()
    return new program.oo1.DB(':memory:')
  }
  if (damaged) startAnew(pool)
  try {
    return opening(pool)
  } catch (error) {
    if (!isDamaged(error)) throw error
    startAnew(pool)
    return opening(pool)
  }
}

function opening({ OpfsSAHPoolDb }: SAHPoolUtil): Database {
  const database = new OpfsSAHPoolDb(file)
  try {
    // No other window has the file, so that a change costs one write; after a power cut the last ones may be missing.
    database.exec('pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = normal')
    if (database.selectValue('pragma user_version') !== version) database.exec(`pragma user_version = ${version}`)
    return database
  } catch (error) {
    database.close()
    throw error
  }
}

/** Replaces a damaged database. It only tells which files are there: without it, they are looked through again. */
function startAnew(files: SAHPoolUtil): void {
  console.warn('the database was damaged and starts anew')
  for (const name of files.getFileNames()) files.unlink(name)
  damaged = false
}

/** True for "SQLITE_CORRUPT" and "SQLITE_NOTADB"; the upper bits tell them in more detail. */
function isDamaged(error: unknown): boolean {
  const code = error instanceof Error && 'resultCode' in error ? Number(error.resultCode) & 0xff : 0
  return code === 11 || code === 26
}

/** Takes the lock by which one window has the database. Gives the function that releases it. */
function takeLock(): Promise<() => void> {
  return new Promise((resolve, reject) => {
    // The lock is held until the promise of this function resolves.
    const hold = () => new Promise<void>(release => resolve(release))
    navigator.locks.request('database', { signal: AbortSignal.timeout(timeoutMs) }, hold).catch(() => reject(held()))
  })
}

/** Opens the database's files. A page that was just closed may hold them a moment longer than its lock. */
async function acquireFiles(program: Sqlite3Static): Promise<SAHPoolUtil> {
  const deadline = performance.now() + timeoutMs
  for (;;) {
    try {
      return await (pool ? pool.unpauseVfs() : program.installOpfsSAHPoolVfs(poolSettings))
    } catch (error) {
      const isHeld = error instanceof Error && error.name === 'NoModificationAllowedError'
      if (!isHeld) throw error
      if (performance.now() > deadline) throw held()
      await new Promise(resolve => setTimeout(resolve, 50))
    }
  }
}

function held(): Error {
  return Object.assign(new Error('another window has the database'), { name: heldElsewhere })
}

function load(): Promise<Sqlite3Static> {
  sqlite ??= start({ locateFile: () => programAddress }).catch(error => {
    sqlite = undefined
    throw error
  })
  return sqlite
}
