/*
 * Shows a partner by name as a moving figure, or nothing without a name.
 */
import { useEffect, useState } from 'react'
import { SkeletonCharacterView, storePartner } from '@/media/animation'
import { debugLog } from '@/platform/log'

/** The partner that the child uses, as a moving figure. */
export const StorePartner = ({ name }: { name: string | null | undefined }) => name && <Figure key={name} name={name} />

function Figure({ name }: { name: string }) {
  // Created once per mount. The key above mounts a new Figure for another name, which would
  // otherwise keep the old player.
  const [figure] = useState(() => storePartner(name))
  useEffect(() => {
    debugLog(`spine load xxxx ${name}`)
    return () => figure.dispose()
  }, [figure, name])
  return <SkeletonCharacterView player={figure} fit="contain" />
}
