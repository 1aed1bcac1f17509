import { reaction } from 'mobx'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { ScreenState } from '@/core/screens/ScreenState'
import { addressOnHost } from '@/core/startup/serverConfig'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { debugLog } from '@/platform/log'
import { showToast } from '@/ui/toasts/toasts'
import { coverOnHost } from '../coverOnHost'
import { indexOfLesson } from '../library/libraryRules'
import { fetchMusicPage, fetchSoundEpisodes, fetchStoryVideos, type LessonVideo, postSongHeard } from '../readingApi'
import { isOpen } from '../readingState'
import { startAudioService } from './StoryAudioHandler'
import { lineAt, parseSubtitleText, type SubtitleCue } from './subtitles'

const channels = ['stories', 'songs'] as const
type Channel = (typeof channels)[number]

interface ParkArgs {
  /** The song or story with which the page opens, given by the older screens. */
  param?: string
}

/** The share of a song after which it counts as heard. */
const heardPart = 0.9
/** How long the volume slider is shown after the last touch, in milliseconds. */
const volumeMs = 3000
/** How long the home's music waits after this page, in milliseconds, until the home page is in sight. */
const musicAfterMs = 200

/**
 * The page of the listening park, with a train whose wagons are stories or songs. A track is repeated, or the next one
 * follows, also while the screen is off.
 */
export class StoryPlayer extends ScreenState {
  channel: Channel = 'stories'
  tracks: Record<Channel, LessonVideo[]> = { stories: [], songs: [] }
  /** The track in the player. */
  playing: LessonVideo | undefined
  /** Whether the lines of the track are shown in place of the train. */
  isReading = false
  lines: readonly SubtitleCue[] = []
  /** Whether the volume slider is shown. */
  showsVolume = false
  readonly handler = startAudioService()
  private readonly wantedUri: string | undefined
  private keepVolume = () => {}
  /** The numbers of the child's own records of the songs that belong to lessons, by the songs' addresses. */
  private songRecords = new Map<string, number>()

  constructor(args: ParkArgs | undefined) {
    super()
    this.wantedUri = args?.param
  }

  override async load(): Promise<void> {
    if (this.wantedUri) void this.handler.bring(addressOnHost(this.wantedUri))
    const [stories, songs, ofLessons] = await Promise.all([
      this.need(fetchStoryVideos()),
      this.need(fetchSoundEpisodes()),
      this.need(fetchMusicPage()),
      this.own(refreshStudyNewStatus()),
    ])
    this.tracks = { stories: stories.videoList, songs: songs.videoList }
    this.songRecords = new Map(ofLessons.audioPage.content.map(song => [song.audioUri, song.stuAudio?.id ?? song.id]))
  }

  override start(): void {
    const sounds = SoundEffectPlayer.instance
    sounds.pauseMusic({ suppressResume: true })
    // The player outlives the page: whoever was here last may have silenced it.
    this.handler.setVolume(1)
    this.handler.setLoopMode('Single_loop')
    this.atRelease('players', () => this.handler.stop())
    this.atRelease('players', () => void setTimeout(() => sounds.resume({ clearSuppression: true }), musicAfterMs))
    this.listening(
      reaction(() => this.handler.position > heardPart * (this.handler.duration || Infinity), this.noteHeard),
    )
    for (const channel of channels) {
      const track = this.tracks[channel].find(({ videoUri }) => videoUri === this.wantedUri)
      if (!track) continue
      this.channel = channel
      void this.open(track)
    }
  }

  private noteHeard(isHeard: boolean): void {
    const song = isHeard && this.playing && this.songRecords.get(this.playing.videoUri)
    if (song) postSongHeard(song)
  }

  get items(): LessonVideo[] {
    return this.tracks[this.channel]
  }

  /** The index of the wagon to which the train moves at first, and which has the orange button. */
  get current(): number {
    const playing = this.playing ? this.items.indexOf(this.playing) : -1
    return playing < 0 ? Math.max(0, indexOfLesson(this.items, studyState.counts.lessonId ?? 1)) : playing
  }

  show(channel: Channel): void {
    this.channel = channel
  }

  /** Plays a track. All other open tracks follow it in the player's list. */
  async open(track: LessonVideo): Promise<void> {
    if (!isOpen(track)) {
      showToast('完成课程开启！')
      return
    }
    const open = this.items.filter(isOpen)
    const items = open.map(({ videoUri, title, coverImageUri }) => ({
      id: addressOnHost(videoUri),
      title,
      art: coverOnHost(coverImageUri),
    }))
    await this.handler.playPlaylist(items, open.indexOf(track), index => {
      debugLog(`swCbk: ${index}`)
      this.take(open[index])
    })
  }

  /** Shows the lines of a track to read along; a track that plays already goes on. */
  async read(track: LessonVideo): Promise<void> {
    this.isReading = isOpen(track)
    if (track !== this.playing) await this.open(track)
  }

  showVolumePopup(): void {
    this.keepVolume()
    this.showsVolume = true
    this.keepVolume = this.after(volumeMs, this.closeVolume)
  }

  private closeVolume(): void {
    this.showsVolume = false
  }

  setVolume(volume: number): void {
    this.handler.setVolume(volume)
    this.showVolumePopup()
  }

  /** Closes the lines and shows the train again; the track plays on. */
  override back(): boolean {
    const wasReading = this.isReading
    this.isReading = false
    return wasReading
  }

  /** The index of the line that is heard. */
  get line(): number {
    return lineAt(this.lines, this.handler.position)
  }

  private take(track: LessonVideo | undefined): void {
    this.playing = track
    this.lines = []
    if (track) void this.loadLines(track)
  }

  private async loadLines(track: LessonVideo): Promise<void> {
    const address = addressOnHost(track.videoUri.replace(/\.\w+$/, '.srt'))
    const text = await this.own(ResourceCache.instance.readCachedText(address))
    if (track === this.playing) this.lines = parseSubtitleText(text ?? '')
  }
}
