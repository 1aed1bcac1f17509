/** The folder of everything that the app downloads or records. Its paths are texts like those of other resources. */
export const appDataDirectory = '/files'

/** Such as "/files/Preview/12". It comes into being with its first file. */
export function appSubdirectory(path: string): string {
  return [appDataDirectory, ...path.split('/').filter(name => name.trim())].join('/')
}

/** A server's file name may hold folders: on the device only its last part counts, and it never leads elsewhere. */
export function fileNameOf(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1).trim()
  if (!name || name === '.' || name === '..' || name.includes('\\')) throw new Error(`"${path}" names no file`)
  return name
}
