import type { DatabaseWork } from './databaseWorker'
import { retryWhenFull } from './fullDevice'
import { WorkerCalls } from './WorkerCalls'

export type SqlValue = string | number | null
export type Row = Record<string, SqlValue>

/** Another window of the app has the database. */
export const heldElsewhere = 'DatabaseHeldElsewhere'

const work = new WorkerCalls<DatabaseWork>(
  () => new Worker(new URL('./databaseWorker.ts', import.meta.url), { type: 'module', name: 'database' }),
)

/** SQLite, in a file of its own. It opens with the first query, also after it was closed. */
export const database = {
  /** Fails with the name `heldElsewhere` when another window doesn't let go of it for some seconds. */
  query: (sql: string, values: SqlValue[] = []): Promise<Row[]> => retryWhenFull(() => work.ask('query', sql, values)),
  close: (): Promise<void> => work.ask('close'),
}
