import { database, heldElsewhere, type Row, type SqlValue } from '@/platform/database'
import { logFailure } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import { notices } from '../notices'

/**
 * How long the database stays open after a query: the next one finds it open, and another window waits up to five
 * seconds for it.
 */
const idleMs = 1000

let closeNotice = () => {}
let idle: ReturnType<typeof setTimeout> | undefined

/**
 * Which files the device holds, and in which version. It opens with the first question, and closes when nobody has asked
 * for a moment: only one window can have it.
 */
export const ResourceDatabase = {
  /** Opens the database, which takes a moment the first time: whoever will need it soon may do this ahead. */
  async open(): Promise<void> {
    await ResourceDatabase.query('pragma user_version')
  },

  async query(sql: string, values?: SqlValue[]): Promise<Row[]> {
    try {
      return await database.query(sql, values)
    } catch (error) {
      if (error instanceof Error && error.name === heldElsewhere) {
        closeNotice()
        closeNotice = notices.toast('App已在另一个窗口打开，请先关闭那个窗口')
      }
      throw error
    } finally {
      clearTimeout(idle)
      idle = setTimeout(() => database.close().catch(logFailure), idleMs)
    }
  },

  async tableExists(name: string): Promise<boolean> {
    const found = await ResourceDatabase.query("select * from Sqlite_master where type = 'table' and name = ?", [name])
    return found.length > 0
  },
}

/**
 * Loads the database's program, half a second on a slow device, but leaves the database itself to whoever needs it
 * first.
 */
export async function warmUpDatabase(): Promise<void> {
  await database.query('pragma user_version').then(database.close, error => debugLog(`${error}`))
}

/** A table, which is made when something first asks for it. */
export abstract class TableSchema {
  private created?: Promise<void>

  constructor(
    private readonly name: string,
    private readonly columns: string,
  ) {}

  protected async query(sql: string, values?: SqlValue[]): Promise<Row[]> {
    this.created ??= this.ensureTable().catch(error => {
      this.created = undefined
      throw error
    })
    await this.created
    return ResourceDatabase.query(sql, values)
  }

  private async ensureTable(): Promise<void> {
    const exists = await ResourceDatabase.tableExists(this.name)
    debugLog(`isTableExits --------> ${exists}`)
    if (!exists) await ResourceDatabase.query(`create table if not exists ${this.name} (${this.columns})`)
  }
}
