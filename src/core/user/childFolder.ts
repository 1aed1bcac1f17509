import { appSubdirectory } from '../resources/appFolders'
import { AppState } from '../startup/AppState'

/**
 * The folder for what must outlive a sign-out, such as deeds that the server hasn't heard of. It goes with the account.
 */
export const notesOfChild = (id: number) => appSubdirectory(`notes/${id}`)
export const folderOfChild = (id: number) => appSubdirectory(`children/${id}`)

/** For files that are the signed-in child's alone: siblings don't find them, and they go when it signs out. */
export const childFolder = (path: string) => `${folderOfChild(AppState.instance.userId)}/${path}`
