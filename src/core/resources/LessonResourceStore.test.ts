/*
 * Checks how lessons and picture books get onto the device, with the real stores running over a
 * simulated one. An in-memory SQLite answers the queries, one set of names stands for the content
 * of folders, and addresses in broken fail to download. The mocks note attempts in fetched and
 * fractions in progress, which the tests compare. Tables and lists start empty for each test, but
 * LessonResourceStore.instance is shared and carries its last loading over.
 */
import startSqlite, { type Database } from '@sqlite.org/sqlite-wasm'
import { beforeEach, expect, test, vi } from 'vitest'
import { database, type Row, type SqlValue } from '@/platform/database'
import { files } from '@/platform/files'
import { api } from '../net/api'
import { provideNotices } from '../notices'
import { serverConfig } from '../startup/serverConfig'
import { UserAccount } from '../user/UserAccount'
import { BookResourceDownloader } from './BookResourceDownloader'
import { LessonResourceStore } from './LessonResourceStore'
import { lessonAtHand } from './lessonAtHand'
import { preparePictureBook } from './pictureBooks'
import { ResourceCache } from './ResourceCache'
import { ResourceDatabase } from './ResourceDatabase'
import { PreviewResourceTableSchema, ResourceTableSchema } from './resourceTables'

/** The device: files that are there, and addresses that can't be fetched. */
const there = new Set<string>()
const broken = new Set<string>()
const fetched: string[] = []
const progress: number[] = []
let sqlite: Database

const { oo1 } = await startSqlite()
vi.spyOn(database, 'query').mockImplementation(async (sql: string, values: SqlValue[] = []) => {
  const bind = values.length ? values : undefined
  return sqlite.exec({ sql, bind, rowMode: 'object', returnValue: 'resultRows' }) as Row[]
})
vi.spyOn(database, 'close').mockResolvedValue()
vi.spyOn(files, 'namesIn').mockImplementation(async () => there)
// An address is noted before it can fail, so fetched counts attempts, not successes. Only the bare
// name goes into there, because downloadPass looks for names without folders.
vi.spyOn(files, 'download').mockImplementation(async (address, path) => {
  fetched.push(address)
  if (broken.has(address)) throw new Error(address)
  there.add(path.slice(path.lastIndexOf('/') + 1))
})
provideNotices({ setLoadingProgress: fraction => progress.push(fraction) })

beforeEach(() => {
  sqlite = new oo1.DB(':memory:')
  for (const list of [there, broken]) list.clear()
  for (const list of [fetched, progress]) list.length = 0
  // With one host fetchAll makes only one pass, so a single broken file is enough for loadLesson
  // to give undefined.
  serverConfig.resourceHosts = ['host/']
  // An empty reply leaves the app's own file list unreadable; assetExists then answers false, and
  // the lesson's files have to be downloaded.
  vi.stubGlobal('fetch', async () => new Response())
})

const rows = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    keyId: `7_${index}.png`,
    fileName: `${index}.png`,
    fileUrl: `a/${index}.png`,
    fileHash: 'v1',
    lessonId: 7,
  }))
const pass = (files: ReturnType<typeof rows>) =>
  LessonResourceStore.instance.downloadPass(files, 7, { isAwaited: true })

test('a pass fetches what is missing or has changed', async () => {
  expect(await pass(rows(4))).toEqual([])
  expect(progress).toEqual([0.25, 0.5, 0.75, 1])
  fetched.length = progress.length = 0

  // Rows 0 and 1 are whole, 2 has lost its file, 3 gets another hash and 4 to 9 are new. Eight are
  // fetched, and since progress is divided by all ten pending rows, it ends at 0.8.
  there.delete('2.png')
  const wanted = rows(10).map((row, index) => (index === 3 ? { ...row, fileHash: 'v2' } : row))
  expect(await pass(wanted)).toEqual([])
  expect(fetched.toSorted()).toEqual([2, 3, 4, 5, 6, 7, 8, 9].map(index => `host/a/${index}.png`))
  expect(progress.at(-1)).toBe(0.8)
})

test('after three failures a pass gives up; the next one goes on', async () => {
  for (const { fileUrl } of rows(3)) broken.add(`host/${fileUrl}`)
  const missing = await pass(rows(30))
  // Ten downloads run side by side, so some succeed before the third failure stops the rest. How
  // many depends on timing, hence a bound and no exact number.
  expect(missing.length).toBeGreaterThan(15)
  expect(missing.slice(0, 3).map(row => row.fileName)).toEqual(['0.png', '1.png', '2.png'])
  broken.clear()
  expect(await pass(rows(30))).toEqual([])
  // Three failed attempts and one success for each of the 30 files make 33: nothing that arrived
  // is fetched again.
  expect(fetched).toHaveLength(33)
})

test('a file that can never be had ends the loading', async () => {
  const lesson = { lessonId: 7, lessonStages: [{}], resourceList: rows(2) }
  broken.add('host/a/1.png')
  expect(await LessonResourceStore.instance.loadLesson(7, 'Preload', lesson)).toBeUndefined()
  broken.clear()
  expect(await LessonResourceStore.instance.loadLesson(7, 'Preload', lesson)).toBe(lesson)
  // A finished preload is handed out again to another preload. InTime begins anew once loading has
  // ended, and a lesson without stages is refused even with its files in place.
  expect(await LessonResourceStore.instance.loadLesson(7, 'Preload')).toBe(lesson)
  expect(await LessonResourceStore.instance.loadLesson(7, 'InTime', { ...lesson, lessonStages: [] })).toBeUndefined()
})

test('a lesson that is on its way when the child wants it is fetched once, and the child sees how it gets on', async () => {
  const lesson = { lessonId: 8, lessonStages: [{}], resourceList: rows(2) }
  const ahead = LessonResourceStore.instance.loadLesson(8, 'Preload', lesson)
  // Joining sets isAwaited on the running load. It is read again for each file, so progress
  // appears although the load began unseen.
  expect(await LessonResourceStore.instance.loadLesson(8, 'InTime')).toBe(lesson)
  expect(await ahead).toBe(lesson)
  expect(fetched).toHaveLength(2)
  expect(progress).toEqual([0.5, 1])
  expect(lessonAtHand.detail).toBe(lesson)
})

test('who goes on without a lesson is not led to it later', async () => {
  let leave = () => {}
  provideNotices({
    showLoadingOverlay(onLeave = leave) {
      leave = onLeave
      return () => {}
    },
  })
  // This download never settles, so only leaving can end the wait. By then leave must be the
  // captured callback; the initial empty function would keep opened pending.
  vi.mocked(files.download).mockReturnValueOnce(new Promise(() => {}))
  const lesson = { lessonId: 9, lessonStages: [{}], resourceList: rows(1) }
  const opened = LessonResourceStore.instance.loadLesson(9, 'InTime', lesson)
  leave()
  expect(await opened).toBeUndefined()
})

test('a lesson that was begun for one child is not remembered for the next one', async () => {
  const write = vi.spyOn(files, 'write').mockResolvedValue()
  const lesson = { lessonId: 7, lessonStages: [{}] }
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ status: 0, result: lesson })))
  const load = () => LessonResourceStore.instance.loadLesson(7, 'InTime')
  UserAccount.instance.setInfo({ id: 1 })
  expect(await load()).toMatchObject(lesson)
  expect(write).toHaveBeenCalledOnce()
  // The user changes after load has noted the first id. The ids then differ at the end, so the
  // lesson is dropped before rememberLesson and the count of writes stays at one.
  vi.spyOn(ResourceCache.instance, 'assetExists').mockImplementation(async () => {
    UserAccount.instance.setInfo({ id: 2 })
    return true
  })
  expect(await load()).toBeUndefined()
  expect(write).toHaveBeenCalledOnce()
})

test('whoever has asked the database gives it back to other windows', async () => {
  vi.mocked(database.close).mockClear()
  await ResourceDatabase.open()
  await vi.waitFor(() => expect(database.close).toHaveBeenCalledOnce(), 5000)
})

test('rows take the place of those with the same key', async () => {
  const lessons = new PreviewResourceTableSchema()
  const [row] = rows(1)
  for (const fileHash of ['old', 'new']) await lessons.save({ ...row, keyId: '7_say "hi".mp3', fileHash })
  expect(await lessons.findByKey('7_say "hi".mp3')).toMatchObject([{ fileHash: 'new' }])

  const books = new ResourceTableSchema()
  const file = { id: 1, resVersion: 3, fileName: 'a', fileHash: 'b' }
  expect(await books.maxResVersion(65)).toBe(0)
  await books.save([{ ...file, pictureBookId: 65 }])
  expect(await books.maxResVersion(65)).toBe(3)
  await books.save([{ ...file, pictureBookId: 66 }])
  expect(await books.ofBook(65)).toEqual([])
  expect(await books.ofBook(66)).toEqual([{ ...file, pictureBookId: 66 }])
  // The incomplete second record makes the whole save fail, and the complete first one must not
  // stay behind.
  await expect(books.save([{ ...file, id: 2, pictureBookId: 67 }, { id: 3 }])).rejects.toThrow()
  expect(await books.ofBook(67)).toEqual([])
})

test('a book whose files have given way to others is fetched again', async () => {
  const page = { id: 1, resVersion: 3, fileName: 'book.json', fileHash: 'a/book.json' }
  await new ResourceTableSchema().save([{ ...page, pictureBookId: 65 }])
  const ask = vi.spyOn(api, 'post').mockResolvedValue({ ok: true, result: [page] })
  expect(await preparePictureBook(65)).toBe(true)
  expect([...there]).toEqual(['book.json'])
  ask.mockResolvedValue({ ok: true, result: [] })
  expect(await preparePictureBook(65)).toBe(true)
  // The table held version 3 while the folder was empty, so the first request starts from 0. Once
  // the file is there, 3 is asked and an empty reply suffices.
  expect(ask.mock.calls.map(([, asked]) => asked)).toMatchObject([{ localVersion: 0 }, { localVersion: 3 }])
})

test('the files of a book keep one name, wherever they lie on the host', async () => {
  const records = rows(5).map(({ fileUrl }) => ({ fileName: fileUrl, fileHash: fileUrl }))
  const book = new BookResourceDownloader('Book/65')
  broken.add('host/a/1.png').add('host/a/3.png')
  expect(await book.downloadAll(records)).toBe(false)
  expect(progress.at(-1)).toBe(0.6)
  broken.clear()
  expect(await book.downloadAll(records)).toBe(true)
})
