import { type AppEvent, isOfType } from '@/core/events/appEvents'
import { logMusicError, SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { reportUncaught } from '@/platform/errors'
import { openArea } from './openArea'

/** Handles events of all rooms: they lead the child to another area, or start and stop the music of the home areas. */
export function onAppEvent(event: AppEvent): void {
  if (isOfType(event, 'choose')) openArea(event.value).catch(reportUncaught)
  if (!isOfType(event, 'audio')) return
  if (event.value === 'pause') SoundEffectPlayer.instance.pauseMusic()
  else SoundEffectPlayer.instance.playBackgroundMusic('assets/x/music/normal/2.mp3').catch(logMusicError)
}
