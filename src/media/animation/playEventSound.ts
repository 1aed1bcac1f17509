import { debugLog } from '@/platform/log'
import { SoundEffectPlayer } from '../sound/SoundEffectPlayer'

/** An event "mp3:coin" sounds as "music/coin.mp3". Gives false for all others. */
export function playEventSound(event: string): boolean {
  debugLog('帧事件:  , 时间:  , 动画: ')
  const [kind, name] = event.split(':')
  if (kind !== 'mp3') return false
  void SoundEffectPlayer.instance.playEffect(`music/${name}.mp3`)
  return true
}
