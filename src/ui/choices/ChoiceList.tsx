/*
 * Shows texts as buttons in rows and reports the choice half a second after each tap. A tap on a
 * button or its check box runs `choose`, which works out the next list, stores it for drawing and
 * hands that same list to `onSelect` through a timer. The timers live in a ref, outside the drawn
 * state, so that closing the card can cancel them. Where page starts are given, each tap also
 * posts an app event under the page's label.
 */
import './choices.css'
import { useEffect, useRef, useState } from 'react'
import { postAppEvent } from '@/core/events/appEvents'
import { cssColour, designColor, ImageCheckBox, textStyleForToken } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { ScrollList } from '../scroll/ScrollList'
import { FittedTitle } from './FittedTitle'
import { gapBetweenRows, splitIntoRows } from './splitIntoRows'

export interface ChoiceListProps {
  /** Of the node that the card fills, in design pixels. */
  width: number
  height: number
  texts: readonly string[]
  perRow?: number
  multiple?: boolean
  /** On which page of the book a text begins: it is then offered with a check box too. */
  pageStarts?: ReadonlyMap<string, number>
  /** Told a moment after the tap, so that the child sees what it has chosen. */
  onSelect: (chosen: string[]) => void
}

const side = 150
/**
 * Five rows or more scroll. With short texts, four in a row, the seventeenth text begins the fifth
 * row.
 */
const rowsThatFit = 4
const seenFor = 500

/** A card of texts to choose from. */
export function ChoiceList({ width, height, texts, perRow, multiple, pageStarts, onSelect }: ChoiceListProps) {
  const [chosen, setChosen] = useState<string[]>([])
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>())
  useEffect(() => {
    // The set is filled in place and never replaced, so this reference also holds timers added
    // later. Without the clean-up, `onSelect` could still be called after the card has gone.
    const { current } = timers
    return () => {
      for (const timer of current) clearTimeout(timer)
    }
  }, [])

  const rows = splitIntoRows(texts, perRow)
  const room = width - 2 * side
  const choose = (text: string) => {
    const others = chosen.filter(other => other !== text)
    // A shorter `others` means that the text was already chosen, so the tap takes it away. With a
    // and b chosen, tapping a leaves b, and tapping c gives a, b, c. A single choice can't be
    // taken back: a second tap keeps it.
    const next = multiple ? (others.length < chosen.length ? others : [...chosen, text]) : [text]
    setChosen(next)
    if (pageStarts) postAppEvent(pageLabel(pageStarts, text), next.includes(text))
    void SoundEffectPlayer.instance.playOnce('music/tap/Click2.mp3')
    // `next` is fixed at the tap, so each timer reports the list as that tap left it.
    const timer = setTimeout(() => {
      timers.current.delete(timer)
      onSelect(next)
    }, seenFor)
    timers.current.add(timer)
  }

  // The check box takes only an initial value, so its key changes with the choice, and React
  // mounts a new one in the right state.
  const list = (
    <div className="choices" style={{ gap: gapBetweenRows(rows.length) }}>
      {rows.map(row => (
        <div key={row.join()} className="row-of-choices">
          {row.map(text => (
            <div key={text} className="choice">
              <button type="button" aria-pressed={chosen.includes(text)} onClick={() => choose(text)}>
                <FittedTitle
                  text={text}
                  style={textStyleForToken('中标题_粗', chosen.includes(text) ? 'qswz&qipao' : 'text/brown')}
                  room={room - 48 - 18}
                />
              </button>
              {pageStarts && (
                <span className="page-start">
                  <ImageCheckBox
                    key={`${chosen.includes(text)}`}
                    initiallyChecked={chosen.includes(text)}
                    shape="rectangle"
                    colorName="bgcolor/brown"
                    label={pageLabel(pageStarts, text)}
                    onChange={() => choose(text)}
                  />
                </span>
              )}
            </div>
          ))}
        </div>
      ))}
    </div>
  )
  const paper = designColor('card/brown')
  return (
    <div className="choice-card" style={{ width, height, background: paper && cssColour(paper) }}>
      {rows.length > rowsThatFit ? (
        <ScrollList padding={`80px ${side}px`}>{list}</ScrollList>
      ) : (
        <div style={{ padding: `0 ${side}px` }}>{list}</div>
      )}
    </div>
  )
}

/**
 * Names both the check box and the posted event, so the two must stay the same. Each text needs an
 * entry in the map.
 */
const pageLabel = (starts: ReadonlyMap<string, number>, text: string) => `P${starts.get(text)}`
