/** The folder of everything that the app downloads or records. Its paths are texts like those of other resources. */
export const appDataDirectory = '/files'

/** Such as "/files/Preview/12". It comes into being with its first file. */
export function appSubdirectory(path: string): string {
  return [appDataDirectory, ...path.split('/').filter(name => name.trim())].join('/')
}

/**
 * A server's file name may hold folders: on the device only its last part counts. Empty for a name that would lead out
 * of its folder.
 */
export function fileNameOf(path: string | null | undefined): string {
  const name = (path ?? '').split('/').at(-1)?.trim() ?? ''
  return name === '.' || name === '..' || name.includes('\\') ? '' : name
}
