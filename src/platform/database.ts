import type { DatabaseWork } from './databaseWorker'
import { retryWhenFull } from './fullDevice'
import { WorkerCalls } from './WorkerCalls'

export type SqlValue = string | number | null
export type Row = Record<string, SqlValue>

/** The error's name where another window of the app uses the database. */
export const heldElsewhere = 'DatabaseHeldElsewhere'

const work = new WorkerCalls<DatabaseWork>(
  () => new Worker(new URL('./databaseWorker.ts', import.meta.url), { type: 'module', name: 'database' }),
)

/** The app's SQLite database, which has a file of its own. It opens with the first query, also after it was closed. */
export const database = {
  /** Runs a query. Fails with the name `heldElsewhere` where another window keeps the database for some seconds. */
  query: (sql: string, values: SqlValue[] = []): Promise<Row[]> => retryWhenFull(() => work.ask('query', sql, values)),
  close: (): Promise<void> => work.ask('close'),
}
