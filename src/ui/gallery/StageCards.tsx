/*
 * Plays one row of three cards at a time, chosen by the buttons above it. Finding rows open
 * through a CardRow and its status and pause after each tap; choosing rows judge the tapped card
 * and open again after a wrong one. In both, a notifier made for the row carries events to its
 * cards, and the cards report back through onItemEvent.
 */
import { type ComponentType, type ReactNode, useState } from 'react'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { CardRow } from '../stageItems/CardRow'
import { CardEventNotifier, type ContentEntry, type StageCardProps } from '../stageItems/cardEvents'
import { PictureFlipItem } from '../stageItems/PictureFlipItem'
import { PreviewClickItem } from '../stageItems/PreviewClickItem'
import { stagePastelPalette } from '../stageItems/palette'
import { ScratchItem } from '../stageItems/ScratchItem'
import { SelectFlipItem } from '../stageItems/SelectFlipItem'
import { ReadingCards } from './ReadingCards'
import { Act, Sample } from './Sample'

const drawn = (name: string): ContentEntry => ({ name, path: `assets/x/images/figmas/img_lily_${name}.png` })
const entries = [drawn('castle'), drawn('trophy'), drawn('headphone')]

/**
 * The elements are made once, but a row has state only while it is mounted. The keys are also the
 * labels of the buttons.
 */
const stages: Record<string, ReactNode> = {
  点一点: <FindingRow Card={PreviewClickItem} />,
  刮一刮: <FindingRow Card={ScratchItem} />,
  选一选: <ChoosingRow Card={SelectFlipItem} />,
  选图片: <ChoosingRow Card={PictureFlipItem} />,
  读一读: <ReadingCards />,
}

/** The cards of the older stages. Each row plays like its stage, and as there, one at a time. */
export function StageCards() {
  // run rises with each tap and is the key of the stage, so tapping even the same stage again
  // mounts a fresh row.
  const [{ name, run }, start] = useState({ name: '点一点', run: 0 })
  return (
    <Sample title="课堂卡片" wide tray>
      {Object.keys(stages).map(stage => (
        <Act key={stage} label={stage} onTap={() => start({ name: stage, run: run + 1 })} />
      ))}
      <div key={run} className="stage">
        {stages[name]}
      </div>
    </Sample>
  )
}

type Card = ComponentType<StageCardProps & { colour: string }>

/** One card after the other is found; after a word's time the next may be. */
function FindingRow({ Card }: { Card: Card }) {
  // Closed until the row's status first says 'playing'.
  const [enabled, setEnabled] = useState(false)
  const [stage] = useState(() => ({ notifier: new CardEventNotifier(), row: rowOf(() => setEnabled(true)) }))
  return entries.map((entry, position) => (
    <Card
      key={entry.name}
      {...{ entry, position, enabled }}
      colour={stagePastelPalette[position] ?? ''}
      notifier={stage.notifier}
      onItemTapped={() => {
        // Closes all three cards at once, and opens them again after 2000 ms.
        setEnabled(false)
        setTimeout(() => setEnabled(true), 2000)
      }}
      onItemEvent={(event, at) => stage.row.onItemEvent(event, at)}
    />
  ))
}

function rowOf(onPlaying: () => void): CardRow {
  const status = new StageStatusNotifier()
  // Listens before the CardRow receives the status, so no change that the row makes is missed.
  // Changes to other states are ignored.
  status.listen(() => status.status === 'playing' && onPlaying())
  return new CardRow(entries.length, status)
}

/** The first is right. It is judged when it has come near for a moment. */
function ChoosingRow({ Card }: { Card: Card }) {
  const [enabled, setEnabled] = useState(true)
  const [notifier] = useState(() => new CardEventNotifier())
  // Compares the objects themselves, which works because the cards get their entries from this
  // same array: castle is TRUE, the other two FALSE.
  const judge = (entry: ContentEntry) => notifier.setEvent(entry === entries[0] ? 'TRUE' : 'FALSE', entry)
  return entries.map((entry, position) => (
    <Card
      key={entry.name}
      {...{ entry, position, enabled, notifier }}
      colour={stagePastelPalette[position] ?? ''}
      onItemTapped={() => setEnabled(false)}
      onItemEvent={event => {
        // A tap has already closed the row. The card's CLICK then leads to the verdict, and when a
        // card reports FALSE the row opens for another try; after TRUE it stays closed until the
        // stage is started again.
        if (event === 'CLICK') judge(entry)
        if (event === 'FALSE') setEnabled(true)
      }}
    />
  ))
}
