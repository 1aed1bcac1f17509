/*
 * Shows the picked words over a lesson: a drum with their number, and a page with the list that
 * appears while words.listed is true. Everything is read from the shared PickedWords and the taps
 * call its methods, so these components hold no state. Since they are observers, a pick made
 * elsewhere renders them again.
 */
import './picking.css'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { runGuardedTap } from '@/core/events/guardedTap'
import { LayoutScreen, TapScaleButton } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import type { PickedWords } from './PickedWords'

interface Props {
  words: PickedWords
}

/** The drum with the number of picked words. A tap on it opens their list. */
export const Drum = observer(({ words, onTap = words.list }: Props & { onTap?: () => unknown }) => (
  <TapScaleButton className="drum" label="已选择单词" onTap={() => void onTap()}>
    <PathImage path="assets/x/images/gu.png" />
    <b>{words.picked.length}</b>
  </TapScaleButton>
))

/** The list of the picked words, before they are learnt. */
export const PickedWordsLayer = observer(({ words }: Props) =>
  words.listed ? <SelectedWordsPage words={words} /> : null,
)

const SelectedWordsPage = observer(({ words }: Props) => {
  const { picked, keeps } = words
  // The nodes stay the same object from render to render; Grid observes the picks itself and needs
  // no new one.
  const nodes = useMemo(() => ({ comp_content: () => <Grid words={words} /> }), [words])
  return (
    <div className="picked-words-layer">
      <LayoutScreen
        layout="selectBubbleText"
        fit="fitHeight"
        nodes={nodes}
        texts={{ title: `已选择单词${picked.length}个` }}
        shown={{ kept: keeps, study_btn: picked.length > 0 }}
        taps={{
          keep: words.toggleKeeping,
          // The method can be passed without its object because PickedWords is made with autoBind.
          // The button shows only when at least one word is picked.
          study_btn: () => runGuardedTap(words.startSelectionLearning, 'tag'),
          btn_back: words.close,
        }}
      />
    </div>
  )
})

/**
 * A word can serve as key because toggle removes a word that is already picked, so none appears
 * twice.
 */
const Grid = observer(({ words }: Props) => (
  <div className="picked-words">
    {words.picked.map(({ word }) => (
      <span key={word}>{word}</span>
    ))}
  </div>
))
