import { ensureMicrophonePermission } from '../permissions'
import { startProfileSetupIfUnnamed } from './startProfileSetup'

/**
 * Called before anything that listens to the child: it needs a name and the microphone. `isForEverybody` asks for no
 * name.
 */
export async function isReadyToPlay({ isForEverybody = false } = {}): Promise<boolean> {
  return (isForEverybody || (await startProfileSetupIfUnnamed())) && (await ensureMicrophonePermission())
}
