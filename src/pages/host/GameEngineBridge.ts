import { isValiError } from 'valibot'
import { type GameEngine, startGameEngine } from '@/platform/gameEngine'
import { debugLog } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'

const quoted = (text: string, quote: string) =>
  quote +
  text.replace(/[\\\n\r\u2028\u2029]|\$\{/g, found => escapes[found] ?? '').replaceAll(quote, `\\${quote}`) +
  quote
const escapes: Record<string, string> = {
  '\\': '\\\\',
  '\n': '\\n',
  '\r': '\\r',
  '\u2028': '\\u2028',
  '\u2029': '\\u2029',
  '${': '\\${',
}

/** Starts a game build, and passes messages between it and the app. */
export class GameEngineBridge {
  /** True once the build has its channels. */
  ready = false
  private readonly engine: GameEngine

  constructor(
    frame: HTMLIFrameElement,
    build: string,
    private readonly scene: { path: string; query: string },
    private readonly channels: PageChannels,
    readFile: (name: string) => Promise<ArrayBuffer | undefined>,
    onGone: () => void,
  ) {
    this.engine = startGameEngine(frame, build, {
      onMessage: this.hear,
      onFileWanted: name => void readFile(name).then(bytes => this.engine.give(name, bytes)),
      onGone,
    })
  }

  private readonly hear = (channel: string, message: string) => {
    debugLog(`javascriptChannelMessage:${channel} ${message}`)
    if (channel !== 'FlutterApi') {
      if (Object.hasOwn(this.channels, channel)) this.answer(channel, message)
    } else if (message === 'inited') {
      this.open()
    } else if (message === 'exited') {
      this.ready = false
    }
  }

  /** Answers a message of the build. One that can't be read is ignored. */
  private answer(channel: string, message: string): void {
    try {
      this.channels[channel]?.(message)
    } catch (error) {
      if (!isValiError(error)) throw error
      debugLog(`${channel}: ${error.message}`)
    }
  }

  private open(): void {
    if (this.ready) return
    this.ready = true
    const functions = Object.keys(this.channels).map(
      name => `window.dart.${name} = function(param){ _flApi.handleMessage('${name}',param);};`,
    )
    const { path, query } = this.scene
    const load = `_flApi && _flApi.loadWithParam({"path":${quoted(path, '"')},"query":${quoted(query, '"')}})`
    this.engine.run(`window.dart = {};${functions.join('')}${load}`)
  }

  dispatchEventToGameBuild(event: string, payload: string): void {
    this.engine.run(
      `try {cc.director.emit(${quoted(event, "'")},${quoted(payload, '`')})} catch(e){ console.log('dispatchJsEvent event error::',e)}`,
    )
  }

  async isRunning(): Promise<boolean> {
    const running = await this.engine.isRunning()
    debugLog(`Cocos process isRunning: ${running}`)
    return running
  }

  dispose(): void {
    debugLog('fluttercocos dispose')
    this.ready = false
    this.engine.dispose()
  }
}
