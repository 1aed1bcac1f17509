import { logFailure } from '@/platform/errors'
import { type Expected, files } from '@/platform/files'
import { freeWhenFull, isFull } from '@/platform/fullDevice'
import { notices } from '../notices'
import { appSubdirectory, fileNameOf } from './appFolders'
import { hostsToAsk, pathOnHost, preferHost } from './resourceHosts'

interface ResourceFile extends Expected {
  /** The file's path on the resource hosts. */
  resource: string
  /** The file's folder among those of the app, such as "Preview/12". */
  folder: string
  /** The file's name on the device. */
  fileName: string
}

for (const brought of ['Preview', 'Book']) freeWhenFull(() => files.removeOldest(appSubdirectory(brought)))

/** Tries one host after the other; fails when none of them gives the file whole. */
export async function downloadResource({ resource, folder, fileName, hash, size }: ResourceFile): Promise<void> {
  const name = fileNameOf(fileName)
  if (!name) throw new Error(`"${fileName}" names no file`)
  const path = `${appSubdirectory(folder)}/${name}`
  let failure: unknown = new Error(`no host for ${resource}`)
  for (const host of await hostsToAsk(resource)) {
    try {
      await files.download(host + pathOnHost(resource), path, { hash, size })
      preferHost(host)
      return
    } catch (error) {
      logFailure(error)
      failure = error
      if (isFull(error)) {
        notices.toast('存储空间不足，请清理后再试')
        break
      }
    }
  }
  throw failure
}

/** Servers give the hash of a file's content alone or as a part of its path. */
export function contentHashIn(text: string | null | undefined): string | undefined {
  return /(?:^|\/)([0-9a-f]{32})(?=$|[/.])/i.exec(text ?? '')?.[1]?.toLowerCase()
}
