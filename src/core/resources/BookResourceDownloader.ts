/*
 * Fetches the files of a picture book side by side into one folder and moves the progress on with
 * each arrival. A failed file is logged and not counted, while the others still go on.
 */
import { logFailure } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import { notices, runWithLoadingOverlay } from '../notices'
import { contentHashIn, downloadResource } from './downloadResource'
import type { ResourceFileRecord } from './resourceTables'
import { Semaphore } from './Semaphore'

const sideBySide = 10

/** Brings the files of a picture book into its folder, such as "Book/65". */
export class BookResourceDownloader {
  constructor(private readonly folder: string) {}

  /** True when every file has come. The child sees how far it is. */
  async downloadAll(records: ResourceFileRecord[]): Promise<boolean> {
    const semaphore = new Semaphore(sideBySide)
    let done = 0
    const download = async (record: ResourceFileRecord) => {
      if (await this.downloadOne(record)) {
        done++
        notices.setLoadingProgress(done / records.length)
      } else {
        debugLog('下载失败：：：：')
      }
    }
    await runWithLoadingOverlay(Promise.all(records.map(record => semaphore.run(() => download(record)))))
    // Only successes count: 3 of 5 files leave the progress at 0.6 and give false. An empty list
    // gives true.
    return done === records.length
  }

  private async downloadOne({ fileName, fileHash }: ResourceFileRecord): Promise<boolean> {
    // A record without a name or a hash counts as a failure, so the book can't be complete.
    if (!fileHash || !fileName) return false
    try {
      await downloadResource({ resource: fileHash, folder: this.folder, fileName, hash: contentHashIn(fileHash) })
      return true
    } catch (error) {
      logFailure(error)
      return false
    }
  }
}
