import type { AppEvent } from '@/core/events/appEvents'
import { logMusicError, SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { reportUncaught } from '@/platform/errors'
import { openArea } from './openArea'

/** Handles events of all rooms: they lead the child to another area, or start and stop the music of the home areas. */
export function onAppEvent({ type, value }: AppEvent): void {
  if (type === 'audio' && value === 'playing')
    SoundEffectPlayer.instance.playBackgroundMusic('assets/x/music/normal/2.mp3').catch(logMusicError)
  if (type === 'audio' && value === 'pause') SoundEffectPlayer.instance.pauseMusic()
  if (type === 'choose' && typeof value === 'string') openArea(value).catch(reportUncaught)
}
