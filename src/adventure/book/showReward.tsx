import { LayoutScreen } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { StarBurst } from '@/ui/motion/CardEffects'
import { askOverPage } from '@/ui/popups/popups'
import type { Reward } from '../flow/partRules'

/** Shows the gems and the experience that a part has brought. Done when the child closes them. */
export function showReward({ gems, experience }: Reward): Promise<void> {
  void SoundEffectPlayer.instance.playEffect('music/card_right.mp3')
  return askOverPage<void>(close => (
    <LayoutScreen
      layout="adventureReward"
      fit="fitHeight"
      texts={{ gem_count: `+${gems}`, experience_count: `+${experience}` }}
      shown={{ gems: gems > 0, gem_pile: gems > 0, experience: experience > 0, star_pile: gems <= 0 }}
      nodes={{ burst: () => <StarBurst /> }}
      taps={{ done: () => close() }}
    />
  ))
}
