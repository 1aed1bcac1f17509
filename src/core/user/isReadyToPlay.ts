import { ensureMicrophonePermission } from '../permissions'
import { startProfileSetupIfUnnamed } from './startProfileSetup'

/** Before whatever listens to the child: it has a name, and can be heard. What is for everybody asks no name. */
export async function isReadyToPlay({ isForEverybody = false } = {}): Promise<boolean> {
  return (isForEverybody || (await startProfileSetupIfUnnamed())) && (await ensureMicrophonePermission())
}
