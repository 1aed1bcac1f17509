/** The folder of everything that the app downloads or records. Its paths are texts like those of other resources. */
export const appDataDirectory = '/files'

/** The path of a folder of the app, such as "/files/Preview/12". The folder is created with its first file. */
export function appSubdirectory(path: string): string {
  return [appDataDirectory, ...path.split('/').filter(name => name.trim())].join('/')
}

/**
 * The name of a file on the device. A server's file name may have folders in it, of which only the last part counts.
 * Empty for a name that would lead out of its folder.
 */
export function fileNameOf(path: string | null | undefined): string {
  const name = (path ?? '').split('/').at(-1)?.trim() ?? ''
  return name === '.' || name === '..' || name.includes('\\') ? '' : name
}
