import { array, nullish } from 'valibot'
import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { network } from '@/platform/network'
import type { ApiError } from '../net/ApiError'
import { api } from '../net/api'
import { appSubdirectory, fileNameOf } from './appFolders'
import { BookResourceDownloader } from './BookResourceDownloader'
import { ResourceDatabase } from './ResourceDatabase'
import { ResourceTableSchema, resourceFileRecord } from './resourceTables'

const folderOf = (bookId: number) => `Book/${bookId}`

/**
 * Brings a picture book up to date. False when something of it could not be fetched: then it stays as it was noted, and
 * the next opening fetches the rest. Without a connection, a book on the device opens as it is.
 */
export async function preparePictureBook(bookId: number): Promise<boolean> {
  const table = new ResourceTableSchema()
  // The database takes a moment to open: for a book that isn't here, the server is asked meanwhile.
  ResourceDatabase.open().catch(logFailure)
  const isBegun = (await files.namesIn(appSubdirectory(folderOf(bookId)))).size > 0
  const isHere = isBegun && (await filesOfBook(bookId)).isWhole
  const localVersion = isHere ? await table.maxResVersion(bookId) : 0
  if (!network.online) return isHere
  const reply = await requestPictureBookUpdates(bookId, localVersion, error => isHere && error.isOutOfReach)
  if (!reply) return isHere
  const changed = reply.result
  if (!changed) return false
  if (!changed.length) return isHere
  if (!(await new BookResourceDownloader(folderOf(bookId)).downloadAll(changed))) return false
  await table.save(changed.map(record => ({ ...record, pictureBookId: bookId })))
  return true
}

const requestPictureBookUpdates = (bookId: number, localVersion: number, onError: (error: ApiError) => boolean) =>
  api.post(
    '/v1/pictureBook/newResUpdateList',
    { bookId, localVersion },
    { result: nullish(array(resourceFileRecord), () => []), offline: 'giveUp', onError },
  )

export interface StoredBook {
  /** The book's own file, which tells its pages. */
  content: unknown
  /** The addresses of the book's files, by name. */
  paths: Map<string, string>
}

/** Reads a book from the device; gives nothing where it isn't there. */
export async function openStoredBook(bookId: number): Promise<StoredBook | undefined> {
  const { folder, names } = await filesOfBook(bookId)
  const paths = new Map(names.map(name => [name, `${folder}/${name}`]))
  const bookName = names.find(name => name.endsWith('.json'))
  if (!bookName) return undefined
  const file = await files.find(`${folder}/${bookName}`)
  const text = await file?.text()
  return text ? { content: JSON.parse(text), paths } : undefined
}

/** Looks which files of a book are there: a full device may have removed some that the database lists. */
async function filesOfBook(bookId: number) {
  const folder = appSubdirectory(folderOf(bookId))
  const [records, there] = await Promise.all([new ResourceTableSchema().ofBook(bookId), files.namesIn(folder)])
  const names = records.map(record => fileNameOf(record.fileName)).filter(name => there.has(name))
  return { folder, names, isWhole: names.length > 0 && names.length === records.length }
}
