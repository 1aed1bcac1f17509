import { byName } from '@/layout'
import type { Explanation } from '@/ui/guides/GuideNarrator'

const islands = ['frame_1171279224', 'frame_1171279225', 'frame_1171279226', 'frame_1171279227'] as const
type Island = (typeof islands)[number]

interface Step extends Explanation {
  /** The island that Moq explains; all others are darker. */
  island: Island
}

/** The steps in which Moq explains the islands on a child's first visit. */
const steps: readonly Step[] = [
  {
    description: '剑桥口语岛，适用于零基础到初中毕业水平的宝贝，系统提升英语运用能力。',
    type: 7,
    say: 'music/guides/02.mp3',
    island: 'frame_1171279226',
  },
  {
    description: '小学实战岛，覆盖400+本教材，适用于校内教材的同步练习和拓展。',
    type: 7,
    say: 'music/guides/03.mp3',
    island: 'frame_1171279225',
  },
  {
    description: '单词学习岛，覆盖10000+单词，遵循遗忘曲线设计，科学背单词。',
    type: 1,
    say: 'music/guides/04.mp3',
    island: 'frame_1171279227',
  },
]

/** The explanation at a step; undefined once all islands have been explained. */
export const explanationAt = (step: number): Explanation | undefined => steps[step]

/** The parts of the page that are shown at a step. */
export function shownAt(step: number) {
  const explained = steps[step]
  const shade = explained !== undefined
  return {
    ...byName(islands, island => [island, island === explained?.island]),
    frame_11712785145: shade,
    // Moq in his boat, ready to sail.
    'Frame 2090053002': !shade,
  }
}
