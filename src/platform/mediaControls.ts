import { hostChannel } from './hostChannel'

interface HeardItem {
  title: string
  /** The address of the cover. */
  art: string
}

interface HeardState {
  playing: boolean
  /** Seconds. */
  position: number
  duration: number
}

const buttons = ['play', 'pause', 'stop', 'seekbackward', 'seekforward', 'seekto'] as const
export type MediaButton = (typeof buttons)[number]

/** Shows what is played on the lock screen, and hears the buttons of a headset. */
export interface MediaControls {
  /** Called once, before anything is shown. */
  start(settings: Record<string, boolean | number | string>): void
  /** Shows an item, or nothing. */
  show(item: HeardItem | undefined): void
  tell(state: HeardState): void
  /** `position` is where "seekto" leads. */
  onButton(pressed: (button: MediaButton, position: number) => void): void
}

const session = 'mediaSession' in navigator ? navigator.mediaSession : undefined

const browser: MediaControls = {
  start() {},
  show(item) {
    if (!session) return
    session.metadata = item ? new MediaMetadata({ title: item.title, artwork: [{ src: item.art }] }) : null
    if (!item) session.playbackState = 'none'
  },
  tell({ playing, position, duration }) {
    if (!session) return
    session.playbackState = playing ? 'playing' : 'paused'
    if (duration > 0) session.setPositionState({ duration, position: Math.min(position, duration) })
  },
  onButton(pressed) {
    for (const button of buttons)
      session?.setActionHandler(button, ({ seekTime = 0 }) => pressed(button, seekTime ?? 0))
  },
}

/** Many web views have none; the app around them may. */
export const mediaControls: MediaControls = hostChannel.mediaControls ?? browser
