import type { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { notices } from '@/core/notices'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { resolveLessonResourcePath } from '@/core/resources/resolveLessonResourcePath'
import { StageVideoPlayer } from '@/media/video/StageVideoPlayer'
import { debugLog } from '@/platform/log'
import { parseCueTable, type StageCueTable, segmentOf } from './stageCues'

/** The film of one part of a lesson, such as "quiz_time", whose clips are asked for by their names. */
export class AdventureVideo {
  private requests = 0

  constructor(
    readonly player: StageVideoPlayer,
    readonly videoTimings: StageCueTable,
    private readonly status: StageStatusNotifier,
  ) {}

  /** Opens a film. Done when its clips are known; the status says "init" when it can play. */
  static async open(lessonId: number, stage: string, status: StageStatusNotifier): Promise<AdventureVideo> {
    const name = `${lessonId}_${stage}`
    const [cues, film] = await Promise.all([
      resolveLessonResourcePath(lessonId, `${name}.csv`),
      resolveLessonResourcePath(lessonId, `${name}.mp4`),
    ])
    const text = await ResourceCache.instance.readCachedText(cues)
    return new AdventureVideo(new StageVideoPlayer(film, status), parseCueTable(text ?? ''), status)
  }

  play(clip: string): void {
    if (!clip) {
      this.player.pauseVideo()
      this.status.setStatus('ending')
      return
    }
    const segment = segmentOf(this.videoTimings, clip)
    if (segment) {
      debugLog(`debugLess-播放器>>>${clip}>>>${segment.start}>>${segment.end}`)
      void this.player.requestSegment(segment.end, ++this.requests, segment.start, clip)
      return
    }
    debugLog(`debugLess-播放器->>>视频->${clip}不存在`)
    notices.toast('大冒险资源获取失败')
    this.player.pauseVideo()
    this.status.setStatus('FAIL')
  }

  dispose(): void {
    this.player.dispose()
  }
}
