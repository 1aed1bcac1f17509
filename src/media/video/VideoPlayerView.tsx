import './filmView.css'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef } from 'react'
import { Spinner, textStyleForToken } from '@/layout'

interface FilmViewProps {
  player: { element: HTMLVideoElement; ready: boolean; isHeldUp?: boolean }
  radius: number
  /** The picture that is shown until the film can be seen. */
  cover?: string | undefined
  /** The text that is shown while the film is loading. */
  coming?: string
}

/** A film in a rounded box, as large as its parent. */
export const VideoPlayerView = observer(({ player, radius, cover, coming }: FilmViewProps) => {
  const isComing = !player.ready || player.isHeldUp === true
  const box = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    box.current?.prepend(player.element)
  }, [player])
  return (
    <div ref={box} className="film-view" style={{ borderRadius: radius }}>
      <div
        className="cover"
        data-ready={player.ready}
        style={cover ? { backgroundImage: `url("${cover}")` } : undefined}
      />
      <div className="coming" data-shown={isComing}>
        <Spinner turns={isComing} />
        {coming && <span style={textStyleForToken('大标题_粗', 'qswz&qipao')}>{coming}</span>}
      </div>
    </div>
  )
})
