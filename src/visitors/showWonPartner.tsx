import { useEffect, useState } from 'react'
import { fetchThisMonth } from '@/challenge'
import { unasked } from '@/core/net/ApiClient'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { LayoutScreen } from '@/layout'
import { SkeletonCharacterView, storePartner } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { settings } from '@/platform/settings'
import type { Rest } from './Rest'
import { showVisitor } from './showVisitor'

const allPieces = 6

/** Six weeks of learning bring a partner: it comes once by itself, and then waits in the shop. */
export async function showWonPartner(rest: Rest): Promise<void> {
  const { rolePieceCount = 0, roleNameEn: name } = (await fetchThisMonth(unasked))?.result ?? {}
  const cameAs = `${AppState.instance.settingKeyPrefix}partner ${name}`
  if (!name || rolePieceCount !== allPieces || settings.getFlag(cameAs)) return
  const isAccepted = await showVisitor(rest, answer => {
    settings.set(cameAs, true)
    void SoundEffectPlayer.instance.playEffect('music/ture.mp3')
    return (
      <LayoutScreen
        layout="partnerWon"
        fit="fitHeight"
        nodes={{ partner: () => <Partner name={name} /> }}
        taps={{ go: () => answer('accepted'), close: () => answer() }}
      />
    )
  })
  if (isAccepted) void pushRouteByName('/friend_pack')
}

function Partner({ name }: { name: string }) {
  const [figure] = useState(() => storePartner(name))
  useEffect(() => () => figure.dispose(), [figure])
  return <SkeletonCharacterView player={figure} fit="contain" />
}
