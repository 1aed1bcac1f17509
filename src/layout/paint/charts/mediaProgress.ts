import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'

/** What a player tells about itself; times in milliseconds. */
export interface PlayerProgress {
  initialised: boolean
  position: number
  duration: number
  /** How far each loaded stretch reaches. */
  bufferedTo: readonly number[]
}

export interface ProgressColours {
  played: string
  buffered: string
  knob: string
  background: string
}

/** Where the bar and its knob lie in the box. */
interface Bar {
  top: number
  height: number
  radius: number
  knob: number
}

abstract class MediaProgressPainter implements Painter {
  constructor(
    private readonly player: PlayerProgress,
    private readonly colours: ProgressColours,
  ) {}

  protected abstract bar(size: Size): Bar

  get bleed(): number {
    return 20
  }

  paint(context: CanvasRenderingContext2D, size: Size): void {
    const { player, colours } = this
    const { top, height, radius, knob } = this.bar(size)
    const stretch = (part: number, colour: string) => {
      context.fillStyle = colour
      context.beginPath()
      context.roundRect(0, top, size.width * part, height, radius)
      context.fill()
    }
    stretch(1, colours.background)
    if (!player.initialised || !(player.duration > 0)) return
    const partOf = (time: number) => Math.min(1, Math.max(0, time / player.duration))
    for (const end of player.bufferedTo) stretch(partOf(end), colours.buffered)
    const played = partOf(player.position)
    stretch(played, colours.played)
    context.fillStyle = colours.knob
    context.beginPath()
    context.arc(size.width * played, top + height / 2, knob, 0, 2 * Math.PI)
    context.fill()
  }
}

/** A thin line with a knob. */
export class VideoProgressPainter extends MediaProgressPainter {
  protected bar({ height }: Size): Bar {
    return { top: height / 2, height: 4, radius: 0, knob: 8 }
  }
}

/** A round bar that fills its box; the knob is larger where the display is nearly square. */
export class AudioProgressPainter extends MediaProgressPainter {
  protected bar({ height }: Size): Bar {
    return { top: 0, height, radius: 200, knob: innerWidth / innerHeight < 16 / 9 ? 20 : 10 }
  }
}
