// The messages between a page and the app. In the packaged app, the same objects come from the app itself.

interface Channel {
  postMessage(message: string): void
}

/** What the app sends: values to set, a function to call, or an event for the scene of a game. */
interface FromApp {
  set?: Record<string, string | boolean>
  call?: string
  given?: unknown[]
  event?: string
  payload?: string
}

/** The scene of a game, which hears what the app tells it. */
export interface Director {
  on(event: string, hear: (payload: string) => void): void
  emit(event: string, ...given: (string | number | undefined)[]): void
  getScene(): Director
}

declare global {
  interface Window {
    cc?: { director: Director }
  }
}

let port: MessagePort | undefined
let news: string | undefined
const say = (name: string, message = '') => port?.postMessage([name, `${message}`])

/**
 * Reports "ready", so that the app shows the page, or "lost", so that the app offers another try. The channels may come
 * later than that. Whatever the page says first tells the app that it knows the channels.
 */
export function tellApp(told: 'ready' | 'lost'): void {
  news = told
  say(news)
}

const isChannel = (value: unknown): value is Channel =>
  typeof value === 'object' && value !== null && 'postMessage' in value

/** The channel with this name, where the app offers it. */
export function channel(name: string): Channel | undefined {
  const offered: unknown = Reflect.get(window, name)
  return isChannel(offered) ? offered : undefined
}

function hear({ data: { set, call, given = [], event, payload } }: MessageEvent<FromApp>): void {
  if (set) {
    Object.assign(window, set)
  } else if (event) {
    window.cc?.director.emit(event, payload)
  } else if (call) {
    const called: unknown = Reflect.get(window, call)
    if (typeof called === 'function') called(...given)
  }
}

addEventListener('message', ({ data, ports }: MessageEvent<string[]>) => {
  port = ports[0]
  for (const name of data) {
    if (!Reflect.get(window, name)) {
      Reflect.set(window, name, { postMessage: (message: string) => say(name, message) } satisfies Channel)
    }
  }
  if (port) port.onmessage = hear
  say(news ?? 'loading')
})

// The app's frame shows pages of our own servers only: a link to another one opens in the device's browser.
addEventListener('click', event => {
  const link = event.target instanceof Element ? event.target.closest('a') : null
  if (!link || link.origin === location.origin) return
  event.preventDefault()
  channel('openBrowerUrl')?.postMessage(link.href)
})

// Games get every touch, wherever it is, with its place as parts of the page's width and height.
addEventListener(
  'pointerdown',
  ({ pointerId, clientX, clientY }) => {
    const x = clientX / innerWidth
    const y = clientY / innerHeight
    window.cc?.director.getScene().emit('fluttermessage', x, y)
    say('pointDown', `${pointerId}(${x}, ${y})`)
  },
  true,
)
