import { useEffect, useState } from 'react'
import { fetchThisMonth } from '@/challenge'
import { inBackground } from '@/core/net/ApiClient'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { childSettings } from '@/core/user/childSettings'
import { LayoutScreen } from '@/layout'
import { nextPuzzlePiece, SkeletonCharacterView, type SkeletonPlayer, storePartner } from '@/media/animation'
import { OneVoice } from '@/media/sound/OneVoice'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import type { Rest } from './Rest'
import { showVisitor } from './showVisitor'

const allPieces = 6

const piece = {
  texts: (days: number) => ({ title: '新拼图！', words: `连续学习${days}天，得到一块拼图` }),
  voice: 'music/puzzle-piece.mp3',
  figure: nextPuzzlePiece,
  goesTo: '/continuousLearningDetails',
} as const
const partner = {
  texts: () => ({ title: '新伙伴来啦！', words: '拼图集齐了，它来陪你学单词' }),
  voice: 'music/puzzle-whole.mp3',
  figure: storePartner,
  goesTo: '/friend_pack',
} as const

/**
 * Shows a new piece of the puzzle, which seven days of learning bring, or the partner that six pieces bring, who then
 * waits in the shop. Each comes once by itself.
 */
export async function showPuzzle(rest: Rest): Promise<void> {
  const month = (await fetchThisMonth(inBackground))?.result
  if (!month) return
  const { rolePieceCount: pieces, roleNameEn: name, continueDays, targetDays } = month
  if (!name || !targetDays) return
  const isWhole = pieces === allPieces
  const now = `${name} ${pieces}`
  const before = childSettings.getText('puzzle')
  // A tablet that has never seen this puzzle takes its pieces for old, unless the last one was won just now.
  const isNew = before === undefined ? continueDays === targetDays : before !== now
  if (!pieces || !isNew) return childSettings.set('puzzle', now)
  const { texts, voice, figure, goesTo } = isWhole ? partner : piece
  const moq = new OneVoice()
  const isAccepted = await showVisitor(rest, answer => {
    childSettings.set('puzzle', now)
    if (isWhole) void SoundEffectPlayer.instance.playEffect('music/ture.mp3')
    void moq.say(voice)
    return (
      <LayoutScreen
        layout="partnerWon"
        fit="fitHeight"
        texts={texts(targetDays)}
        nodes={{ partner: () => <Won make={() => figure(name, pieces)} height={isWhole ? '100%' : '94%'} /> }}
        taps={{
          go: () => answer('accepted'),
          partner: () => answer('accepted'),
          close: () => answer(),
          elsewhere: () => answer(),
        }}
      />
    )
  })
  moq.stop()
  if (isAccepted) void pushRouteByName(goesTo)
}

/** What was won: a partner stands on the plank below, and a puzzle ends above it. */
function Won({ make, height }: { make: () => SkeletonPlayer; height: string }) {
  const [figure] = useState(make)
  useEffect(() => () => figure.dispose(), [figure])
  return (
    <div style={{ height }}>
      <SkeletonCharacterView player={figure} fit="contain" />
    </div>
  )
}
