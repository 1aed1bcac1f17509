import './readAloudList.css'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { TapScaleButton } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { letterSize } from '../letterSize'
import type { AssessListView } from './AssessListView'

export const ReadAloudListPanel = observer(({ list }: { list: AssessListView }) => (
  <section
    className="read-aloud-list"
    data-speaking={list.speaking}
    style={{ fontSize: letterSize(list.texts, [66, 58, 54]) }}
  >
    <div className="lines">
      {Array.from(list.lines, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line may come twice, and none changes its place
        <TextBubble key={index} list={list} index={index} />
      ))}
    </div>
  </section>
))

/** "scrollIntoView" would also move the page under the list. */
function bringToMiddle(row: HTMLElement): void {
  const list = row.parentElement
  list?.scrollTo({ top: row.offsetTop - (list.clientHeight - row.offsetHeight) / 2, behavior: 'smooth' })
}

const TextBubble = observer(({ list, index }: { list: AssessListView; index: number }) => {
  const row = useRef<HTMLDivElement>(null)
  const line = list.lines[index]
  const current = list.current === index
  // Once the child speaks, the microphone takes room from the list: the line to read must not be below its edge.
  const turn = current && (list.speaking ? 'child' : 'voice')
  useEffect(() => {
    if (turn && row.current) bringToMiddle(row.current)
  }, [turn])
  if (!line) return null
  const { text, pictures, letters, passed } = line
  const heardNow = pictures.findLast(({ at }) => at < letters)
  const sounds = turn === 'voice' && passed === undefined && letters < text.length
  return (
    <div ref={row} className="line" data-current={current} data-passed={passed}>
      <TapScaleButton onTap={() => list.tap(index)} label={text}>
        <span className="again" data-sounds={sounds}>
          {list.canBeHeard(index) && <PathImage width="100%" path="assets/x/images/img-replay.png" />}
          {sounds && letters > 0 && <VoiceRing share={letters / text.length} />}
        </span>
        <span className="text">
          <span className="heard">{text.slice(0, letters)}</span>
          {text.slice(letters)}
        </span>
        <span className="meaning">
          {/* All pictures are there before their words are heard. */}
          {pictures.map(picture => (
            <PathImage key={picture.at} className={picture === heardNow ? 'card now' : 'card'} path={picture.path} />
          ))}
          {passed !== undefined && (
            <PathImage className="mark" path={`assets/x/images/${passed ? 'correct' : 'incorrect'}.webp`} />
          )}
        </span>
      </TapScaleButton>
    </div>
  )
})

/** A ring around the loudspeaker, which shows how much of the line has been heard. */
const VoiceRing = ({ share }: { share: number }) => (
  <svg viewBox="-50 -50 100 100" aria-hidden="true">
    <circle r="45" />
    <circle className="done" r="45" pathLength="1" strokeDasharray={`${share} 1`} />
  </svg>
)
