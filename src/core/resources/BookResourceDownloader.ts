import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { notices } from '../notices'
import { appSubdirectory, fileNameOf } from './appFolders'
import { contentHashIn, downloadResource } from './downloadResource'
import type { ResourceFileRecord } from './resourceTables'
import { Turns } from './Turns'

const sideBySide = 10

/** Brings the files of a picture book or a card game into their folder, such as "Book/65" or "game_card". */
export class BookResourceDownloader {
  constructor(private readonly folder: string) {}

  /** True when every file has come. The child sees how far it is. */
  async downloadAll(records: ResourceFileRecord[]): Promise<boolean> {
    const turns = new Turns(sideBySide)
    let done = 0
    const download = async (record: ResourceFileRecord) => {
      if (await this.downloadOne(record)) notices.setLoadingProgress(++done / records.length)
      else debugLog('下载失败：：：：')
    }
    const ended = notices.showLoadingOverlay()
    try {
      await Promise.all(records.map(record => turns.take(() => download(record))))
    } finally {
      ended()
    }
    return done === records.length
  }

  /** Only what isn't in the folder yet. */
  async downloadMissing(records: ResourceFileRecord[]): Promise<boolean> {
    const there = await files.namesIn(appSubdirectory(this.folder))
    const missing = records.filter(({ fileName }) => !there.has(fileNameOf(fileName)))
    return !missing.length || this.downloadAll(missing)
  }

  private async downloadOne({ fileName, fileHash }: ResourceFileRecord): Promise<boolean> {
    if (!fileHash || !fileName) return false
    try {
      await downloadResource({ resource: fileHash, folder: this.folder, fileName, hash: contentHashIn(fileHash) })
      return true
    } catch (error) {
      debugLog(`${error}`)
      return false
    }
  }
}
