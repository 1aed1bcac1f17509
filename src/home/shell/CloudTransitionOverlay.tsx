/*
 * Owns one set of clouds while it is mounted, and registers it with setClouds so that area changes
 * can use it. The observed phase decides what is drawn: nothing at 'idle', otherwise the
 * animation.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { SkeletonCharacterView } from '@/media/animation'
import { useAsksChild } from '@/ui/asksChild'
import { CloudTransition } from './CloudTransition'
import { setClouds } from './clouds'

export default observer(function CloudTransitionOverlay() {
  const [clouds, setOwn] = useState<CloudTransition>()
  useEffect(() => {
    const newClouds = new CloudTransition()
    setOwn(newClouds)
    setClouds(newClouds)
    return () => {
      // Unregistered before disposal, so that a later area change goes without clouds instead of
      // using a disposed player.
      setClouds(undefined)
      newClouds.dispose()
    }
  }, [])
  const isThere = clouds !== undefined && clouds.phase !== 'idle'
  useAsksChild(isThere)
  if (!isThere) return null
  return (
    <div className="clouds" data-phase={clouds.phase}>
      <SkeletonCharacterView player={clouds.player} clipped />
      {clouds.phase === 'stand' && <img src="/assets/x/images/text_loading.webp" alt="" />}
    </div>
  )
})
