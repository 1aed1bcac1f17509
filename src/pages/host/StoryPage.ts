import { fallback, number, object, parse, string } from 'valibot'
import { limitFramesToOurs } from '@/core/isOurs'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { reportClientError } from '@/core/net/api'
import { textOrEmpty } from '@/core/net/fields'
import { outbox } from '@/core/net/Outbox'
import { parseJson } from '@/core/net/parseJson'
import type { GameHostArgs } from '@/core/routes/openGameHostPage'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { countPlay } from '@/core/study/countPlay'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { stopSpeechEvaluation } from '@/media/speech'
import { chatApp } from '@/platform/chatApp'
import { watchForeground } from '@/platform/foreground'
import { debugLog, print } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'
import { appSettings } from '@/platform/settings'
import { inviteToPictureBook, sharePictureBookChallenge, shareStoryLesson } from '@/social'
import { voiceOf, type WordCard } from '../cardApi'
import { cardChannels } from '../cardChannels'
import { readCardFile } from '../cardFiles'
import { speechChannels } from '../speechChannels'
import { GameEngineBridge } from './GameEngineBridge'
import { loadGameBuild } from './loadGameBuild'

/** How long the child waits for a game to begin before the button to leave is shown. */
const timeoutMs = 10_000
/** How long it waits for the first scene of a game that has begun. */
const longestMs = 30_000
const left = -1

/** The page of a downloaded game: it answers the game's requests, and closes with the game's result. */
export class StoryPage extends ScreenState {
  /** True once the first scene of the game can be seen, or takes too long. */
  isDrawn = false
  /** True where the game hasn't reported for long: then the button to leave is shown. */
  canLeave = false
  private build = ''
  private bridge?: GameEngineBridge
  /** The score; an empty text where the game has ended without one. */
  private result?: number | ''
  /** The addresses of the cards' files, by file name: the game can read no other files. */
  private readonly cardFiles = new Map<string, string>()

  constructor(
    private readonly args: GameHostArgs,
    private readonly itemId = 0,
  ) {
    super()
  }

  override async load(): Promise<void> {
    this.build = await this.own(loadGameBuild(this.args.path))
  }

  override start(): void {
    const { path, query } = this.args
    debugLog(`debugLess-play>>>>>新的开始>>>${path}>>>${query.replace(/userinfo=[^&]*/, 'userinfo=…')}`)
    limitFramesToOurs()
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    // A game that has begun may still wait for its cards.
    this.after(timeoutMs, () => {
      if (!this.bridge?.ready) this.showUndrawn()
    })
    this.after(longestMs, this.showUndrawn)
    this.listening(watchForeground(this.onForeground))
  }

  private showUndrawn(): void {
    this.canLeave = !this.isDrawn
    this.isDrawn = true
  }

  private onForeground(inFront: boolean): void {
    debugLog(`fluttercocos state：${inFront ? 'resumed' : 'paused'} isBridgeInited:${this.bridge?.ready}`)
    if (inFront) void this.watchGameEngineProcess()
    else this.emit('hidden', '')
  }

  /** Starts the build in its frame. */
  begin(frame: HTMLIFrameElement): () => void {
    const bridge = new GameEngineBridge(frame, this.build, this.args, this.channels(), this.readFile, this.leave)
    this.bridge = bridge
    return () => bridge.dispose()
  }

  override back(): boolean {
    this.leave()
    return true
  }

  leave(): void {
    print('StoryPage>>>>>onExit')
    this.result ??= left
    this.close()
  }

  private close(): void {
    print(`StoryPage>>>>>cocosDispose ${this.released}`)
    if (this.result !== undefined) this.closePage(this.result)
  }

  private async watchGameEngineProcess(): Promise<void> {
    if (!this.bridge?.ready || (await this.own(this.bridge.isRunning()))) return
    print('Cocos process died unexpectedly!')
    this.leave()
  }

  private emit = (event: string, payload: string): void => this.bridge?.dispatchEventToGameBuild(event, payload)

  private channels(): PageChannels {
    return {
      ...speechChannels({ itemId: this.itemId, emit: this.emit, signal: this.signal }),
      ...cardChannels(this, this.emit, this.keepFiles),
      appear: () => {
        this.isDrawn = true
        this.canLeave = false
      },
      exit: this.leave,
      stopRecord: () => void stopSpeechEvaluation({ keepCallback: true }),
      resultCallBack: message => {
        this.result = message ? parse(outcome, parseJson(message)).score : ''
        if (this.result !== '' && this.result >= 0) countPlay(this.itemId)
        debugLog(`resultCallBack::${this.result}`)
      },
      cocosDispose: () => this.close(),
      updateBookScore: message => {
        const { stuBookID: stuPicBookId, score } = parse(bookScore, parseJson(message))
        debugLog('更新分数 ===============')
        appSettings.set('update_book_score', true)
        void outbox.keep({ method: 'PUT', path: '/v1/pictureBook/updateScore', body: { stuPicBookId, score } })
      },
      shareBook: message => void inviteToPictureBook(message).then(this.tellShared),
      shareBookToTimeLine: message => void sharePictureBookChallenge(message).then(this.tellShared),
      shareStory: message => void shareStoryLesson(message),
      sendDownloadError: message => {
        const { error, url } = parse(downloadError, parseJson(message))
        void reportClientError(`cocos down load fail: ${error} full path:${url}`)
      },
      umengEvent: message => {
        const { event, bookId, stuBookId, lessonId } = parse(analyticsEvent, parseJson(message))
        const { userId: userID } = AppState.instance
        const book = bookId || stuBookId ? { userID, bookID: bookId, stuBookId } : {}
        trackAnalyticsEvent(event, lessonId ? { userID, lessonId } : book)
      },
    }
  }

  /** Tells the game where nothing can be shared. A parent who only says no needs no other word. */
  private tellShared = async (shared: boolean): Promise<void> => {
    if (!shared && !(await chatApp.installed())) this.emit('shareTimeLine', '未安装微信!')
  }

  private readonly keepFiles = (cards: readonly WordCard[]): void => {
    for (const card of cards) {
      this.cardFiles.set(card.imageUri, card.imageUri)
      this.cardFiles.set(`${card.name}.mp3`, voiceOf(card))
    }
  }

  private readonly readFile = async (name: string): Promise<ArrayBuffer | undefined> => {
    const path = this.cardFiles.get(name)
    const bytes = path && (await readCardFile(path))
    return bytes ? new Uint8Array(bytes).buffer : undefined
  }
}

const text = fallback(textOrEmpty, '')
const outcome = object({ score: fallback(number(), 0) })
const bookScore = object({ stuBookID: number(), score: number() })
const downloadError = object({ error: text, url: text })
const analyticsEvent = object({ event: string(), bookId: text, stuBookId: text, lessonId: text })
