import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { LayoutScreen } from '@/layout'
import { AnswerAnalysisToggle, ChineseQuestionsToggle, RoundLength, RoundLengthSlider } from '@/ui/fields/QuizFields'

/** The panel for the length of a round and the kinds of questions. They are the same settings as on the settings page. */
export const LearnTime = observer(({ close }: { close: () => void }) => {
  const [length] = useState(() => new RoundLength())
  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <LayoutScreen
        layout="learnTimeSettings"
        fit="fitHeight"
        texts={{ '10': length.minutes }}
        shown={{ unlimited: length.isUnlimited }}
        fills={{ '10': length.isUnlimited ? '蒙版黑色20%' : undefined }}
        nodes={{
          group_1171275859: () => <RoundLengthSlider length={length} />,
          frame_1171277457: () => <ChineseQuestionsToggle />,
          frame_1171277458: () => <AnswerAnalysisToggle />,
        }}
        taps={{
          'learnTimeSettings~noAction': close,
          'frame_1171277459~noAction': () => {},
          no_limit: length.toggleLimit,
          done: close,
        }}
      />
    </div>
  )
})
