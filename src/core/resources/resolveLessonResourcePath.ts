import { files } from '@/platform/files'
import { addressOnHost } from '../startup/serverConfig'
import { appSubdirectory } from './appFolders'
import { lessonAtHand } from './lessonAtHand'
import { fileNamesFor } from './lessonFiles'
import { ResourceCache } from './ResourceCache'

/**
 * Where a resource of a lesson lies: among what comes with the app, in the lesson's own folder, or still on a server.
 * `ResourceCache` reads all three. The kind is that of the script element which names the resource.
 */
export async function resolveLessonResourcePath(
  lessonId: number,
  resource: string | null | undefined,
  kind?: string,
): Promise<string> {
  if (!resource?.trim()) return ''
  const [name, otherName] = fileNamesFor(resource, kind, lessonAtHand.detail)
  const builtIn = `assets/kiv/lessons/${lessonId}/${name}`
  if (await ResourceCache.instance.assetExists(builtIn)) return builtIn
  const folder = appSubdirectory(`Preview/${lessonId}`)
  for (const path of [`${folder}/${name}`, `${folder}/${otherName}`]) if (await files.find(path)) return path
  return addressOnHost(kind === undefined ? resource.trim() : name)
}
