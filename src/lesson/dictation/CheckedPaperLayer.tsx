/*
 * Lays the result of a dictation over the lesson once the checked paper is there: the share of
 * words found, the missing words, and the photo with a tick on each region found.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useState } from 'react'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { LayoutScreen } from '@/layout'
import { RegionMarksPhoto } from '@/ui/pictures/RegionMarksPhoto'
import { AccuracyRing } from '@/ui/results/AccuracyRing'
import type { LessonPlayerPage } from '../player/LessonPlayerPage'
import type { CheckedPaper } from './WordLwView'

/** The child's checked paper with its ticks, over everything else. */
export const CheckedPaperLayer = observer(({ state }: { state: LessonPlayerPage }) => {
  const { dictation } = state.play
  // `finish` isn't observable, but `show` sets it in the same action as `checked`, so the render
  // that follows already reads the right one.
  return dictation?.checked ? (
    <div className="layer">
      <Checked paper={dictation.checked} onFinish={dictation.finish} onBack={state.askToLeave} />
    </div>
  ) : null
})

interface CheckedProps {
  paper: CheckedPaper
  onFinish(): void
  onBack(): void
}

function Checked({ paper, onFinish, onBack }: CheckedProps) {
  const { count, found, missing } = paper
  // Rounded down, so that 199 of 200 gives 99 and 100 appears only when no word is lacking.
  const percent = Math.floor((100 * found.length) / count)
  const nodes = useMemo(
    () => ({
      comp_progress: () => <AccuracyRing percent={percent} />,
      photo: () => <TickedPhoto paper={paper} />,
    }),
    [percent, paper],
  )
  return (
    <LayoutScreen
      layout="wordLWResult"
      fit="fitHeight"
      nodes={nodes}
      texts={{
        accuracy: `${percent}%`,
        accuracy_text: `${count}`,
        correct_text: `${found.length}`,
        unidentified_text: `${missing.length}`,
        rectangle: missing.join(', '),
      }}
      shown={{ frame_2090052474: missing.length > 0 }}
      taps={{ finish_btn: onFinish, btn_back: onBack }}
    />
  )
}

/** The photo with its ticks, as large as its place allows, in the photo's own proportions. */
function TickedPhoto({ paper: { photo, found } }: { paper: CheckedPaper }) {
  // Undefined until the image has loaded; the photo is drawn without waiting for it.
  const [tick, setTick] = useState<ImageBitmap>()
  useEffect(() => {
    void ResourceCache.instance.loadImage('assets/x/images/right.png').then(setTick)
  }, [])
  // The width is limited by the place's height too: a 4:3 photo in a place of 1000 x 600 gets
  // min(1000, 800) = 800, and so is 600 high.
  const ratio = photo.width / photo.height
  return (
    <div className="ticked-photo">
      <div style={{ width: `min(100cqw, ${100 * ratio}cqh)`, aspectRatio: ratio }}>
        <RegionMarksPhoto photo={photo} mark={tick} regions={found} />
      </div>
    </div>
  )
}
