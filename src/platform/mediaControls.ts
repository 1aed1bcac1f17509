import { hostChannel } from './hostChannel'

interface HeardItem {
  title: string
  /** The address of the cover. */
  art: string
}

interface HeardState {
  playing: boolean
  /** The second that is heard now. */
  position: number
  duration: number
}

const buttons = ['play', 'pause', 'stop', 'seekbackward', 'seekforward', 'seekto'] as const
export type MediaButton = (typeof buttons)[number]

/** The player's buttons on the lock screen and on a headset. */
export interface MediaControls {
  /** Prepares the notification; called once, before anything is shown. */
  start(settings: Record<string, boolean | number | string>): void
  /** Shows the item that is played; undefined for none. */
  show(item: HeardItem | undefined): void
  tell(state: HeardState): void
  /** Calls the listener when a button is pressed. For "seekto", `position` is the second to go to. */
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

/** Many web views have no such buttons, but the app around them may. */
export const mediaControls: MediaControls = hostChannel.mediaControls ?? browser
