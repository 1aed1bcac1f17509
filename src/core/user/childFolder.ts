import { appSubdirectory } from '../resources/appFolders'
import { AppState } from '../startup/AppState'

export const notesOfChild = (id: number) => appSubdirectory(`notes/${id}`)
export const folderOfChild = (id: number) => appSubdirectory(`children/${id}`)

/** For files that are the signed-in child's alone: siblings don't find them, and they go with the account. */
export const childFolder = (path: string) => `${folderOfChild(AppState.instance.userId)}/${path}`
