import { notices } from '@/core/notices'
import { isOnDevice, ResourceCache } from '@/core/resources/ResourceCache'
import { ScreenState } from '@/core/screens/ScreenState'
import { addressOnHost } from '@/core/startup/serverConfig'
import { FilmPlayer } from '@/media/video/FilmPlayer'
import { StudyVideoProgress } from './StudyVideoProgress'

interface FilmArgs {
  /** The film's address, or its path: in the app, on the host of the courses, or on the device. */
  param: string
  id?: number
  /** The share of the film that was watched before, in percent. */
  progress?: number
  /** The path of the picture that is shown until the film is loaded, on the host of the courses. */
  cover?: string
}

/** How long the buttons are shown after a touch, in milliseconds. */
const buttonsMs = 3000
/** How many seconds before its end a film goes on that was nearly finished. */
const lastWords = 5

/** The page that plays one film, with its buttons. */
export class VideoFilePage extends ScreenState {
  showsButtons = true
  readonly player = this.holding(
    new FilmPlayer({
      ended: () => this.leave(),
      failed: () => this.fail(),
      moved: (position, duration) => this.noteProgress(position, duration),
    }),
  )
  private readonly watched: StudyVideoProgress | undefined
  private hide = () => {}
  private isPlaced = false

  constructor(private readonly args: FilmArgs) {
    super()
    this.watched = args.id ? new StudyVideoProgress(args.id, args.progress) : undefined
  }

  get cover(): string | undefined {
    return this.args.cover && addressOnHost(this.args.cover)
  }

  override async start(): Promise<void> {
    const address = await this.own(addressOf(this.args.param))
    this.atRelease('players', () => URL.revokeObjectURL(address))
    this.player.open(address)
    this.touch()
  }

  /** Called for a touch: shows the buttons, which disappear by themselves while the film plays. */
  touch(): void {
    this.showsButtons = true
    this.hide()
    this.hide = this.after(buttonsMs, () => {
      this.showsButtons = !this.player.playing
    })
  }

  turn(): void {
    if (this.player.playing) this.player.pause()
    else this.player.play()
    this.touch()
  }

  seek(part: number): void {
    this.player.letGo(part)
    this.touch()
  }

  leave(): void {
    this.closePage()
  }

  private fail(): void {
    notices.toast('视频加载失败，请检查网络')
    this.leave()
  }

  private noteProgress(position: number, duration: number): void {
    const { progress = 0 } = this.args
    // Goes to where the child stopped the last time, as soon as the film's length is known.
    if (!this.isPlaced && duration) {
      this.isPlaced = true
      if (progress >= 1 && progress <= 99)
        this.player.seek(Math.min(Math.ceil((progress * duration) / 100), duration - lastWords))
    } else {
      this.watched?.onPosition(position, duration)
    }
  }
}

async function addressOf(path: string): Promise<string> {
  if (/^https?:/.test(path)) return path
  if (path.startsWith('video/')) return `/assets/kiv/${path}`
  if (!isOnDevice(path)) return addressOnHost(path)
  const file = await ResourceCache.instance.fetchFile(path)
  return file ? URL.createObjectURL(await file.blob()) : path
}
