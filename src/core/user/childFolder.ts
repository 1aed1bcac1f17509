import { appSubdirectory } from '../resources/appFolders'
import { AppState } from '../startup/AppState'

/**
 * The folder for notes that must outlive a sign-out, such as deeds that the server doesn't have yet. It is removed with
 * the account.
 */
export const notesOfChild = (id: number) => appSubdirectory(`notes/${id}`)
export const folderOfChild = (id: number) => appSubdirectory(`children/${id}`)

/**
 * The path of a file that is the signed-in child's alone: siblings don't find it, and it is removed when the child
 * signs out.
 */
export const childFolder = (path: string) => `${folderOfChild(AppState.instance.userId)}/${path}`
