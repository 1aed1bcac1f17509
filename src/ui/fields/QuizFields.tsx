import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { changeQuizSettings, noLimit, quizSettings, usualMinutes } from '@/core/user/profileSettings'
import { DesignToggle } from '@/layout'
import { debugLog } from '@/platform/log'
import { ImageThumbSlider } from '../sliders/Slider'

// The shortest and the longest round of words, in minutes.
const shortest = 3
const longest = 30

/** How long a round of words takes, as the slider shows it: it keeps its minutes while there is no limit. */
export class RoundLength {
  minutes = usualMinutes

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    this.showSaved()
  }

  get isUnlimited(): boolean {
    return quizSettings.timeLimitMinutes === noLimit
  }

  showSaved(): void {
    if (quizSettings.timeLimitMinutes > 0) this.minutes = quizSettings.timeLimitMinutes
  }

  /** Takes a place on the slider, from 0 to 1. */
  draw(part: number): void {
    this.minutes = Math.ceil(part * (longest - shortest)) + shortest
  }

  keep(): Promise<void> {
    debugLog('Slider Button Slided!')
    return this.save(this.minutes)
  }

  toggleLimit(): Promise<void> {
    return this.save(this.isUnlimited ? this.minutes : noLimit)
  }

  private async save(timeLimitMinutes: number): Promise<void> {
    if (!(await changeQuizSettings({ timeLimitMinutes }))) this.showSaved()
  }
}

export const RoundLengthSlider = observer(({ length }: { length: RoundLength }) => (
  <ImageThumbSlider
    image="btn_sctj"
    size={92}
    label="学习时间"
    initialValue={(length.minutes - shortest) / (longest - shortest)}
    enabled={!length.isUnlimited}
    onChanged={length.draw}
    onChangeEnd={length.keep}
  />
))

export const ChineseQuestionsToggle = observer(() => (
  <DesignToggle
    label="中文题目"
    value={quizSettings.zhQuestions}
    onChange={zhQuestions => changeQuizSettings({ zhQuestions })}
  />
))

export const AnswerAnalysisToggle = observer(() => (
  <DesignToggle
    label="错题解析"
    value={quizSettings.showAnswerAnalysis}
    onChange={showAnswerAnalysis => changeQuizSettings({ showAnswerAnalysis })}
  />
))
