/*
 * Chooses the component for the page that the host shows now and hands it the host together with
 * the item's own fields. The choice rests on the page's type alone, and the stages share one set
 * of props, so a new kind of page needs just an entry in the table.
 */
import './stages.css'
import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import { PictureChoiceStage, SelectStage } from './CardChoice'
import type { ClassicStageHost } from './ClassicStageHost'
import { ClickPictureStage } from './ClickPictureStage'
import { ClickWordsStage, ScratchStage } from './FindingStage'
import { GiftStage } from './GiftStage'
import { GifStage, PictureStage } from './PictureStage'
import { ReadAloudStage } from './ReadAloudStage'
import { ReportStage } from './ReportStage'
import { ResultStage } from './ResultStage'
import { StarStage } from './StarStage'
import { TestResultStage } from './TestResultStage'
import { TitleStage } from './TitleStage'
import { TrueFalseStage } from './TrueFalseStage'
import type { StageProps } from './useStage'
import { VideoStage } from './VideoStage'
import { WordCardStage } from './WordCardStage'

/**
 * Both assess types use one component, which looks at the page's type itself to decide whether a
 * picture belongs to the word.
 */
const stages: Record<string, ComponentType<StageProps>> = {
  title: TitleStage,
  pic: PictureStage,
  gif: GifStage,
  video: VideoStage,
  card: WordCardStage,
  assess: ReadAloudStage,
  assess_txt: ReadAloudStage,
  select: SelectStage,
  img: PictureChoiceStage,
  click: ClickWordsStage,
  scratch: ScratchStage,
  result: ResultStage,
  lesson_end: StarStage,
  gift: GiftStage,
  report: ReportStage,
  click_pic: ClickPictureStage,
  true_false: TrueFalseStage,
  test_result: TestResultStage,
}

/** The content that Jim shows now. Some pages, such as the one with his call, have none. */
export const LessonContentView = observer(({ host }: { host: ClassicStageHost }) => {
  // The count is the key of the wrapper: when it changes, React drops the old stage with its state
  // and mounts a fresh one, even if two pages in a row have the same type.
  const { shownItem, initsShown } = host
  // A type that isn't in the table gives undefined, and then nothing is drawn.
  const Stage = shownItem && stages[shownItem.page.type]
  if (!Stage) return null
  return (
    <div key={initsShown} className="classic-stage" data-type={shownItem.page.type}>
      <Stage host={host} {...shownItem} />
    </div>
  )
})
