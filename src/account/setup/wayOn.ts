import { mainRouter } from '@/core/routes/mainRouter'
import type { SetupQuestion } from './SetupQuestion'

/** The taps and parts that all questions share: a way back, and a button to go on that appears with an answer. */
export const wayOn = (state: SetupQuestion) => ({
  shown: {
    btn_back: state.canLeave,
    next: !state.host && state.answered,
    next_waits: !state.host && !state.answered,
  },
  taps: { btn_back: () => mainRouter().back(), next: state.goOn },
})
