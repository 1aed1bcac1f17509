import './dictation.css'
import { observer } from 'mobx-react-lite'
import { PathImage } from '@/ui/pictures/PathImage'
import { ChildPicture } from '../player/ChildPicture'
import type { WordLwView } from './WordLwView'

const linesOnSheet = 5

/** The sheet beside whoever dictates: it tells the number of the word. The child itself writes on real paper. */
export const WordDictationView = observer(({ dictation }: { dictation: WordLwView }) => {
  const { current, count, side } = dictation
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
        <Pencil dictation={dictation} line={current - first} />
      </div>
    </section>
  )
})

/** The pencil goes along the line while the child has time to write: at the end of the line comes the next word. */
const Pencil = observer(({ dictation: { passed }, line }: { dictation: WordLwView; line: number }) => (
  <div className="pencil" data-begins={passed === 0} style={{ translate: `${110 + 400 * passed}px ${line * 104}px` }}>
    <PathImage path="assets/x/images/pencil.png" />
  </div>
))
