import { isObject } from '@/core/net/parseJson'
import { readAssetJson } from '@/core/resources/ResourceCache'

/** The app's own files in a folder, in the order of their list. */
export async function assetPaths(folder: string, ending: string): Promise<string[]> {
  const manifest = await readAssetJson('assets/AssetManifest.json')
  return isObject(manifest)
    ? Object.keys(manifest).filter(path => path.startsWith(folder) && path.endsWith(ending))
    : []
}

/** The short name of a layout: "phoneLogin" for "assets/x/layouts/phoneLogin.jzst". */
export function shortName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '')
}
