import './counts.css'
import { useEffect, useState } from 'react'
import { wait } from '@/platform/clock'
import { PathImage } from '@/ui/pictures/PathImage'
import { ClassicImagePaths } from '../ClassicImagePaths'
import { sound } from './useQuestion'
import { type StageProps, useStage } from './useStage'

/** The pause between the right answers and the others, in milliseconds. */
const nextMs = 600
/** The most things that are drawn in a row; for more of them, only the number is shown. */
const mostDrawn = 12

/** The number of questions that were right. Each one that wasn't is a seedling: it will grow. */
export function ResultStage(props: StageProps) {
  const { right, wrong } = props.host.lesson
  const [all, showAll] = useState(false)
  const report = useStage(props, { end: () => report('END') })
  useEffect(() => {
    let left = false
    sound('click')
    void wait(nextMs).then(() => {
      if (left) return
      sound('click')
      showAll(true)
    })
    return () => {
      left = true
    }
  }, [])
  return (
    <div className="counts">
      <PathImage className="moq" path={ClassicImagePaths.moqLooks} />
      <Heap count={right} mark="correct" thing="assets/x/images/star-won.png" />
      <Heap count={wrong} mark="incorrect" thing="assets/kiv/images/bg_preview_false.png" hidden={!all} />
    </div>
  )
}

interface HeapProps {
  count: number
  mark: 'correct' | 'incorrect'
  thing: string
  hidden?: boolean
}

const Heap = ({ count, mark, thing, hidden = false }: HeapProps) => (
  <div className="heap" data-mark={mark} data-hidden={hidden}>
    <PathImage className="mark" path={`assets/x/images/${mark}.webp`} />
    <b>{count}</b>
    <div>
      {Array.from({ length: Math.min(count, mostDrawn) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <PathImage key={index} path={thing} width={104} />
      ))}
    </div>
  </div>
)
