import { useEffect, useRef, useState } from 'react'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { StageVideoPlayer } from '@/media/video/StageVideoPlayer'
import { VideoPlayerView } from '@/media/video/VideoPlayerView'
import { debugLog } from '@/platform/log'
import { StandingFrame } from './StandingFrame'
import { type StageProps, useStage } from './useStage'

/** How long the film's last picture stays when the lesson goes on, in milliseconds. */
const lastPictureMs = 100

/** A short film that plays by itself, and again when Jim asks for it. */
export function VideoStage(props: StageProps) {
  const { host, content } = props
  const path = content.entries[0]?.path ?? ''
  const [player, setPlayer] = useState<StageVideoPlayer>()
  const plays = useRef(0)
  const report = useStage(props, {
    play() {
      debugLog(`PreviewVideoState statusChangedPlay:${plays.current}`)
      plays.current++
      void player?.playWhole()
    },
    pause() {
      debugLog('PreviewVideoState statusChangedPause:')
      player?.pauseVideo()
    },
    end() {
      debugLog('PreviewVideoState statusChangedEnd:')
      setTimeout(() => report('FINAL'), lastPictureMs)
    },
  })
  useEffect(() => {
    const status = new StageStatusNotifier()
    const newPlayer = new StageVideoPlayer(path, status)
    const unlisten = status.listen(() => {
      debugLog(`PreviewVideoState PlayStatusValue:${status.status}`)
      // The lesson may have come to rest while the film was on its way.
      if (status.status === 'init' && host.command !== 'pause') void newPlayer.playWhole()
      if (status.status === 'ending' || status.status === 'FAIL') report('END')
    })
    setPlayer(newPlayer)
    return () => {
      unlisten()
      newPlayer.dispose()
    }
  }, [path, host, report])
  return (
    <StandingFrame>
      <div className="film">{player && <VideoPlayerView player={player} radius={0} />}</div>
    </StandingFrame>
  )
}
