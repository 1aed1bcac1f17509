import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import type { UnitLesson } from '@/core/study/unitLessons'
import { dayText } from '@/core/texts'
import { isGuestUser } from '@/core/user/UserAccount'
import { OneVoice } from '@/media/sound/OneVoice'
import { stateOf } from '../island/islandRules'

/** The year from which on lessons are only planned: the child is told no day for them. */
const noDay = '2035'

/** Says aloud why a lesson can't be opened yet. */
export class LessonGate {
  private readonly voice = new OneVoice()

  admits(lesson: UnitLesson): boolean {
    const state = stateOf(lesson, api.serverTime, isGuestUser())
    if (state === 'afterOthers') this.refuse('music/jim0007.mp3', '学完前面的大冒险后开启')
    if (state === 'later') {
      const day = dayText(lesson.openDate ?? 0)
      if (day < noDay) this.refuse('music/jim0006.mp3', `大冒险开启时间${day}`)
    }
    return state === 'open'
  }

  private refuse(voice: string, words: string): void {
    notices.toast(words)
    void this.voice.say(voice)
  }

  dispose(): void {
    this.voice.stop()
  }
}
