/** The steps that Moq explains on a child's first visits to its own words. */
export const firstSteps = {
  start: {
    frame_1171278700: {
      description: '欢迎来到dazi，点击橙色按钮，开始dazi的学习吧！',
      type: 0,
      say: 'music/guide/06-A.mp3',
    },
  },
  review: {
    frame_1171279446: {
      description: '点击复习按钮，进入复习环节，可以快速进行单词的复习巩固哦！',
      type: 7,
      say: 'music/guide/06-F.mp3',
    },
  },
}

/**
 * The step that Moq explains now. Beginning the pack comes first; reviewing follows as soon as there is something to
 * review.
 */
export function firstStepAt(step: number, due: number): keyof typeof firstSteps | undefined {
  if (step === 0) return 'start'
  return step === 1 && due > 0 ? 'review' : undefined
}
