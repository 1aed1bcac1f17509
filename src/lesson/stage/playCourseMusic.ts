import { AppState } from '@/core/startup/AppState'
import type { StageClock } from '@/media/animation/stage'
import type { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { clock } from '@/platform/clock'
import { print } from '@/platform/log'

const tracks = 16
/** The volume of the music: voices must be heard above it. */
const softness = 0.2
const checkMs = 2000

/** Plays one of the tracks, unless the child has switched music off. A track that doesn't load is tried once more. */
export async function playCourseMusic(audio: GameAudioPlayer, time: StageClock): Promise<void> {
  if (SoundEffectPlayer.instance.musicMuted) return
  const track = `assets/x/music/course/${Math.floor(clock.random() * tracks) + 1}.mp3`
  const play = () => audio.playBgm(track, AppState.instance.globalVolume * softness)
  void play()
  await time.wait(checkMs)
  print(`TeachPage processingState ::: ${audio.bgmState}`)
  if (audio.isBgmReady) return
  audio.pauseBgm()
  await time.wait(100)
  void play()
}
