import './dictation.css'
import { observer } from 'mobx-react-lite'
import { PathImage } from '@/ui/pictures/PathImage'
import { ChildPicture } from '../player/ChildPicture'
import type { WordLwView } from './WordLwView'

const linesOnSheet = 5

/** The sheet tells which word it is now. What the child writes stands on its own paper. */
export const WordDictationView = observer(({ dictation: { current, count, side } }: { dictation: WordLwView }) => {
  const first = current - (current % linesOnSheet)
  return (
    <section className="dictation" data-side={side}>
      <ChildPicture />
      <div className="writing-sheet">
        {Array.from({ length: linesOnSheet }, (_, line) => first + line).map(word => (
          <p key={word} data-current={word === current}>
            {word < count && word + 1}
          </p>
        ))}
        <div className="pencil" style={{ top: `${(current - first) * 104}px` }}>
          <PathImage path="assets/x/images/pencil.png" />
        </div>
      </div>
    </section>
  )
})
