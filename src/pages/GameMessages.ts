import { object, safeParse, string } from 'valibot'

/** What a game may ask of the app: each call comes with a text, mostly JSON. */
export type GameChannels = Record<string, (message: string) => void>

const call = object({ channel: string(), message: string() })

/** Between the app and the game in a frame. What any other page says, or the frame once it shows another, goes unheard. */
export class GameMessages {
  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly origin: string,
    private readonly channels: GameChannels,
  ) {
    addEventListener('message', this.onMessage)
  }

  /** As data: a payload can't become script in the game. */
  emit(event: string, payload: string): void {
    this.frame.contentWindow?.postMessage({ event, payload }, this.origin)
  }

  dispose(): void {
    removeEventListener('message', this.onMessage)
  }

  private readonly onMessage = ({ source, origin, data }: MessageEvent<unknown>) => {
    if (source !== this.frame.contentWindow || origin !== this.origin) return
    const given = safeParse(call, data)
    if (!given.success || !Object.hasOwn(this.channels, given.output.channel)) return
    this.channels[given.output.channel]?.(given.output.message)
  }
}
