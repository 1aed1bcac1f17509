import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { notices, runWithLoadingOverlay } from '../notices'
import { AppState } from '../startup/AppState'
import { serverConfig } from '../startup/serverConfig'
import { appSubdirectory, fileNameOf } from './appFolders'
import { contentHashIn, downloadResource } from './downloadResource'
import { findLesson, rememberLesson, saveLessonVersion } from './lessonApi'
import { lessonAtHand } from './lessonAtHand'
import type { LessonDetail } from './lessonDetail'
import { filesOfLesson } from './lessonFiles'
import { ResourceCache } from './ResourceCache'
import { ResourceDatabase } from './ResourceDatabase'
import { resolveLessonResourcePath } from './resolveLessonResourcePath'
import { resetResourceBaseUrl } from './resourceHosts'
import { type PreviewResourceRow, PreviewResourceTableSchema } from './resourceTables'
import { Semaphore } from './Semaphore'

/** Whether the child is waiting for the lesson, or it is loaded ahead, unseen. */
type LessonLoadMode = 'InTime' | 'Preload'

interface Loading {
  what: string
  isRunning: boolean
  /** True where the child waits for the lesson, and sees the progress. */
  isAwaited: boolean
  lesson: Promise<LessonDetail | undefined>
}

const demoLessons = [1, 10000]
const mostFailures = 3
const sideBySide = 10

/** Brings lessons onto the device with all that they show and play. */
export class LessonResourceStore {
  static readonly instance = new LessonResourceStore()

  private last?: Loading

  /**
   * Loads a lesson; nothing where it can't be had whole. Without a connection, what is whole on the device still opens.
   */
  async loadLesson(lessonId: number, mode: LessonLoadMode, detail?: LessonDetail): Promise<LessonDetail | undefined> {
    const what = `${lessonId} for ${AppState.instance.userId}`
    const isAwaited = mode === 'InTime'
    const { last } = this
    // What is on its way already isn't fetched twice.
    const loading =
      last?.what === what && (last.isRunning || !isAwaited) ? last : this.begin(what, lessonId, mode, detail)
    if (!isAwaited) return loading.lesson
    loading.isAwaited = true
    const lesson = await runWithLoadingOverlay(loading.lesson)
    loading.isAwaited = false
    if (lesson) lessonAtHand.detail = lesson
    return lesson
  }

  private begin(what: string, lessonId: number, mode: LessonLoadMode, detail?: LessonDetail): Loading {
    const loading: Loading = { what, isRunning: true, isAwaited: mode === 'InTime', lesson: Promise.resolve(undefined) }
    this.last = loading
    loading.lesson = this.load(lessonId, loading, detail).then(lesson => {
      loading.isRunning = false
      if (!lesson && this.last === loading) this.last = undefined
      return lesson
    })
    return loading
  }

  private async load(lessonId: number, loading: Loading, detail?: LessonDetail): Promise<LessonDetail | undefined> {
    const { userId } = AppState.instance
    try {
      // The list of built-in files and the database take a moment to open: meanwhile the server is asked.
      const builtIn = comesWithApp(lessonId)
      ResourceDatabase.open().catch(logFailure)
      const lesson = detail ?? (await findLesson(lessonId, loading.isAwaited))
      if (!lesson?.lessonStages.length) return undefined
      const files = (await builtIn) ? [] : filesOfLesson(lesson, lessonId)
      if (!(await this.fetchAll(files, lessonId, loading))) return undefined
      saveLessonVersion(lesson.maxResVersion ?? -1, lessonId)
      await placePictures(lesson, lessonId)
      // The reply tells how far one child has come: it is dropped where another one has signed in.
      if (AppState.instance.userId !== userId) return undefined
      if (!detail) rememberLesson(lesson, lessonId)
      return lesson
    } catch (error) {
      debugLog(`lesson ${lessonId}: ${error}`)
      return undefined
    }
  }

  /** Makes as many passes over the missing files as there are hosts. */
  private async fetchAll(files: PreviewResourceRow[], lessonId: number, loading: Loading): Promise<boolean> {
    let missing = files
    for (let pass = 0; missing.length; pass++) {
      if (pass > 0 && pass >= serverConfig.resourceHosts.length) return false
      missing = await this.downloadPass(missing, lessonId, loading)
    }
    resetResourceBaseUrl()
    return true
  }

  /** Fetches what the device lacks or has in another version. Gives the files that are still missing. */
  async downloadPass(
    pending: PreviewResourceRow[],
    lessonId: number,
    loading: Pick<Loading, 'isAwaited'>,
  ): Promise<PreviewResourceRow[]> {
    const table = new PreviewResourceTableSchema()
    const folder = `Preview/${lessonId}`
    const [there, stored] = await Promise.all([
      files.namesIn(appSubdirectory(folder)),
      Promise.all(pending.map(row => table.firstByKey(row.keyId ?? ''))),
    ])
    const missing = new Set(
      pending.filter((row, index) => {
        const kept = stored[index]
        return !kept || (kept.fileHash ?? null) !== (row.fileHash ?? null) || !there.has(fileNameOf(row.fileUrl))
      }),
    )

    const semaphore = new Semaphore(sideBySide)
    let done = 0
    let failures = 0
    const bring = async (row: PreviewResourceRow) => {
      // The connection or the hosts are in trouble: the next pass may find them better.
      if (failures >= mostFailures) return
      try {
        await downloadPreviewResource(row, folder)
      } catch (error) {
        logFailure(error)
        failures++
        return
      }
      missing.delete(row)
      done++
      if (loading.isAwaited) notices.setLoadingProgress(done / pending.length)
      await table.save(row)
    }
    await Promise.all([...missing].map(row => semaphore.run(() => bring(row))))
    return [...missing]
  }
}

async function comesWithApp(lessonId: number): Promise<boolean> {
  if (demoLessons.includes(lessonId)) return true
  return ResourceCache.instance.assetExists(`assets/kiv/lessons/${lessonId}/${lessonId}_review.csv`)
}

async function placePictures(lesson: LessonDetail, lessonId: number): Promise<void> {
  const withPicture = (lesson.cardList ?? []).filter(card => card.extra !== 2)
  const places = withPicture.map(async card => {
    card.finalUrl = await resolveLessonResourcePath(lessonId, card.imageUri)
  })
  await Promise.all(places)
}

function downloadPreviewResource({ fileUrl, fileHash, fileSize }: PreviewResourceRow, folder: string): Promise<void> {
  const resource = fileUrl?.trim() ?? ''
  const hash = contentHashIn(fileHash)
  return downloadResource({ resource, folder, fileName: resource, hash, size: fileSize ?? undefined })
}
