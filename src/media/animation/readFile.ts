import { ResourceCache } from '@/core/resources/ResourceCache'

/** The bytes of a file of the app, as new as the app itself, or of one that was downloaded for a lesson. */
export async function readFile(path: string): Promise<Uint8Array<ArrayBuffer>> {
  const cache = ResourceCache.instance
  const file = path.startsWith('assets/') ? await cache.fetchFile(path) : await cache.lookupOrFetch(path)
  const bytes = await file?.bytes()
  if (!bytes?.length) throw new Error(`no file at ${path}`)
  return bytes
}

/** Brings a figure onto the device before it is needed. */
export async function prefetchSkeletonAssets(name: string): Promise<void> {
  for (const ending of ['atlas', 'json', 'png'])
    await ResourceCache.instance.fetchFile(`assets/x/spine/${name}/${name}.${ending}`)
}
