import { debugLog } from './log'

/** A running game build, with the interface of the native engine's channel; here it plays in a frame of its own. */
export interface GameEngine {
  /** Runs a script in the build. */
  run(script: string): void
  /** Gives the build a file that it has asked for; undefined where it may not have it. */
  give(file: string, bytes: ArrayBuffer | undefined): void
  isRunning(): Promise<boolean>
  dispose(): void
}

interface GameEngineEvents {
  /**
   * Called with each message of the build. On "FlutterApi" these are "inited" and "exited"; all others are for the host
   * page.
   */
  onMessage(channel: string, message: string): void
  onFileWanted(name: string): void
  /** Called when the build has left its frame, or tried to. */
  onGone(): void
}

/** The longest message of a build that is read; no build needs more. */
const longestMessage = 100_000
const mostMessagesPerSecond = 200
/** How long a build may be silent, in milliseconds: a slow tablet that comes back from sleep needs some seconds. */
const longestSilenceMs = 6000

/**
 * Plays a build in this frame. The build has no storage and no network, and its only way to the app is one port, so
 * that it can't send any data elsewhere.
 */
export function startGameEngine(frame: HTMLIFrameElement, build: string, events: GameEngineEvents): GameEngine {
  const { port1: port, port2: itsPort } = new MessageChannel()
  let messageCount = 0
  let second = 0
  let alive: (() => void) | undefined

  port.onmessage = ({ data }: MessageEvent<unknown>) => {
    const now = Math.floor(performance.now() / 1000)
    messageCount = now === second ? messageCount + 1 : 1
    second = now
    if (messageCount > mostMessagesPerSecond || !Array.isArray(data)) return
    const [channel, message] = data
    if (typeof channel !== 'string' || typeof message !== 'string' || message.length > longestMessage) return
    if (channel === 'alive') alive?.()
    else if (channel === 'touch') debugLog(`point ${message}`)
    else if (channel === 'readFile') events.onFileWanted(message)
    else events.onMessage(channel, message)
  }
  let isOpen = false
  const onLoad = () => {
    if (isOpen) return events.onGone()
    isOpen = true
    frame.contentWindow?.postMessage('port', '*', [itsPort])
  }
  frame.addEventListener('load', onLoad)
  frame.srcdoc = policy + loader + build

  return {
    run: script => port.postMessage({ script }),
    give: (file, bytes) => port.postMessage({ file, bytes }, bytes ? [bytes] : []),
    isRunning: () =>
      new Promise(resolve => {
        const silence = setTimeout(() => resolve(false), longestSilenceMs)
        alive = () => {
          clearTimeout(silence)
          resolve(true)
        }
        port.postMessage({ script: '_flApi.alive()' })
      }),
    dispose() {
      frame.removeEventListener('load', onLoad)
      port.close()
      frame.removeAttribute('srcdoc')
    },
  }
}

const allowed = {
  'default-src': "'none'",
  // The host speaks to a build in scripts, as to the native engine.
  'script-src': "'unsafe-inline' 'unsafe-eval'",
  'style-src': "'unsafe-inline'",
  'img-src': 'data: blob:',
  'media-src': 'data: blob:',
  'font-src': 'data:',
}
const rules = Object.entries(allowed).map(([kind, sources]) => `${kind} ${sources}`)
const policy = `<!doctype html><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${rules.join('; ')}">`

/** The functions that the native engine gives a build: `_flApi` for messages to the host, `cc.director` for events. */
const loader = `<script>{
  const heard = new Map()
  const files = new Map()
  let port
  const say = (channel, message = '') => port.postMessage([channel, String(message)])
  window._flApi = {
    handleMessage: say,
    alive: () => say('alive'),
    loadWithParam: given => _flApi.onload?.(given),
    readFile: name => new Promise(done => { files.set(name, done); say('readFile', name) }),
  }
  const director = {
    on: (event, hear) => heard.set(event, [...(heard.get(event) ?? []), hear]),
    emit: (event, payload) => heard.get(event)?.forEach(hear => hear(payload)),
    getScene: () => director,
  }
  window.cc = { director }
  addEventListener('message', ({ ports }) => {
    port = ports[0]
    port.onmessage = ({ data }) => {
      if (data.script === undefined) files.get(data.file)?.(data.bytes)
      else (0, eval)(data.script)
    }
    // The touches are noted on their way to the build, which gets them as usual.
    for (const kind of ['down', 'move', 'up', 'cancel'])
      addEventListener('pointer' + kind, ({ buttons, clientX, clientY }) => {
        if (kind !== 'move' || buttons) say('touch', kind + ' ' + Math.round(clientX) + ', ' + Math.round(clientY))
      }, true)
    say('FlutterApi', 'inited')
  }, { once: true })
}</script>`
