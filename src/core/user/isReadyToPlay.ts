import { ensureMicrophonePermission } from '../permissions'
import { startProfileSetupIfUnnamed } from './startProfileSetupIfUnnamed'

/**
 * True where the child can play something that listens to it, for which it needs a name and the microphone.
 * `isForEverybody` asks for no name.
 */
export async function isReadyToPlay({ isForEverybody = false } = {}): Promise<boolean> {
  return (isForEverybody || (await startProfileSetupIfUnnamed())) && (await ensureMicrophonePermission())
}
