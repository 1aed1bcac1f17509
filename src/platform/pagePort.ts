import { is, isValiError, string, tuple } from 'valibot'
import { debugLog } from './log'

export type PageChannels = Record<string, (message: string) => void>

/** The channels between the app and a page in a frame. In the packaged app, the page gets them as objects instead. */
export class PagePort {
  /** True once the page has answered: it knows the channels. */
  isAnswered = false
  private port?: MessagePort

  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly channels: PageChannels,
    private readonly onLoad: () => void,
  ) {
    frame.addEventListener('load', this.open)
  }

  private readonly open = () => {
    this.port?.close()
    const { port1, port2 } = new MessageChannel()
    this.port = port1
    port1.onmessage = ({ data }: MessageEvent<unknown>) => {
      if (!is(call, data)) return
      this.isAnswered = true
      const [channel, message] = data
      try {
        if (Object.hasOwn(this.channels, channel)) this.channels[channel]?.(message)
      } catch (error) {
        if (!isValiError(error)) throw error
        debugLog(`${channel}: ${error.message}`)
      }
    }
    this.frame.contentWindow?.postMessage(Object.keys(this.channels), '*', [port2])
    this.onLoad()
  }

  /** Sets values for the page's scripts. They are sent as data, so that none of them can run as a script. */
  set(values: Record<string, string | boolean>): void {
    this.port?.postMessage({ set: values })
  }

  call(name: string, ...given: unknown[]): void {
    this.port?.postMessage({ call: name, given })
  }

  /** Sends an event to the scene of a game that the page plays. */
  emit(event: string, payload: string): void {
    this.port?.postMessage({ event, payload })
  }

  dispose(): void {
    this.frame.removeEventListener('load', this.open)
    this.port?.close()
  }
}

const call = tuple([string(), string()])
