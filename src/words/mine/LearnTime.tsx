import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { changeQuizSettings, quizSettings } from '@/core/user/profileSettings'
import { minutesAt, noLimit, partOfMinutes, usualMinutes } from '@/core/user/studyMinutes'
import { DesignToggle, LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { ImageThumbSlider } from '@/ui/sliders/Slider'

/** The panel for the length of a round and the kinds of questions. They are the same settings as on the settings page. */
export const LearnTime = observer(({ close }: { close: () => void }) => {
  const { timeLimitMinutes, zhQuestions, showAnswerAnalysis } = quizSettings
  const isUnlimited = timeLimitMinutes === noLimit
  // The minutes on the slider, which keeps them while there is no limit.
  const [minutes, setMinutes] = useState(timeLimitMinutes > 0 ? timeLimitMinutes : usualMinutes)
  const keep = async (choice: number) => {
    const saved = await changeQuizSettings({ timeLimitMinutes: choice })
    if (!saved && quizSettings.timeLimitMinutes > 0) setMinutes(quizSettings.timeLimitMinutes)
  }
  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <LayoutScreen
        layout="learnTimeSettings"
        fit="fitHeight"
        texts={{ '10': minutes }}
        shown={{ unlimited: isUnlimited }}
        fills={{ '10': isUnlimited ? '蒙版黑色20%' : undefined }}
        nodes={{
          group_1171275859: () => (
            <ImageThumbSlider
              image="btn_sctj"
              size={92}
              label="学习时间"
              initialValue={partOfMinutes(minutes)}
              enabled={!isUnlimited}
              onChanged={part => setMinutes(minutesAt(part))}
              onChangeEnd={part => {
                debugLog('Slider Button Slided!')
                return keep(minutesAt(part))
              }}
            />
          ),
          frame_1171277457: () => (
            <DesignToggle
              label="中文题目"
              value={zhQuestions}
              onChange={choice => changeQuizSettings({ zhQuestions: choice })}
            />
          ),
          frame_1171277458: () => (
            <DesignToggle
              label="错题解析"
              value={showAnswerAnalysis}
              onChange={choice => changeQuizSettings({ showAnswerAnalysis: choice })}
            />
          ),
        }}
        taps={{
          'learnTimeSettings~noAction': close,
          'frame_1171277459~noAction': () => {},
          no_limit: () => keep(isUnlimited ? minutes : noLimit),
          done: close,
        }}
      />
    </div>
  )
})
