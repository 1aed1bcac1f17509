import { ApiError } from '@/core/net/ApiError'
import { api } from '@/core/net/api'

/** Reports to the server how far a child has watched a video. The progress never gets less when the child goes back. */
export class StudyVideoProgress {
  private failed = false

  constructor(
    private readonly videoId: number | string,
    /** How much of the video the server knows to be watched, in percent. */
    private reportedPercent = 0,
  ) {}

  /** Called with each position that the player reports. */
  onPosition(position: number, duration: number): void {
    if (!(duration >= 1)) return
    const percent = Math.round((Math.floor(position) / Math.floor(duration)) * 100)
    if (percent <= this.reportedPercent) return
    this.reportedPercent = percent
    const progress = { stuVideoId: `${this.videoId}`, progress: `${percent}` }
    api.putQuiet('/v1/StuVideo/updateProgress', progress).catch(this.fail)
  }

  /** Reports only the first failure of a video. */
  private readonly fail = (error: unknown) => {
    if (!(error instanceof ApiError)) throw error
    if (!this.failed) error.handle()
    this.failed = true
  }
}
