/*
 * Loads the child's word cards into the state and draws them as a list in columns. Once loaded,
 * the same cards are reported to cardNews as seen. A tap on a card opens the web game, and the
 * challenge button leads to the page of word challenges.
 */
import { useContext } from 'react'
import { legacyNavigate } from '@/core/routes/legacyRouter'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { fetchCardPage, type WordCard } from '../cardApi'
import { cardNews } from '../cardNews'
import { openWebGame } from '../hostedGames'

/**
 * The first cards, at indexes 0, 1 and 2, carry the mark for new. It goes by place alone, so it
 * depends on the order in which the cards arrive.
 */
const newCards = 3

/** The page with the words that the child has won in lessons; a tap on a word starts the game with them. */
class WordCards extends ScreenState {
  cards: WordCard[] = []

  override async load(): Promise<void> {
    this.cards = await this.need(fetchCardPage())
    cardNews.seen(this.cards)
  }
}

export default screen(WordCards, ({ state }) => {
  const stack = useContext(PageStackContext)
  const part = usePartSize('wordCard')
  return (
    <LayoutScreen
      layout="wordCards"
      fit="fitHeight"
      nodes={{
        // The last argument of columnsIn is the gap and has to match the list's own gap. Pink goes
        // by index too: 0, 2 and 4 are pink, 1 and 3 are not.
        cards: ({ width }) => (
          <DrawnList
            part="wordCard"
            items={state.cards}
            gap={0}
            columns={columnsIn(width, part, 0)}
            empty="学完一课，就有单词卡"
            row={({ name, imageUri }, index) => (
              <LayoutScreen
                layout="wordCard"
                texts={{ word: name }}
                pictures={{ img_boy: addressOnHost(imageUri) }}
                shown={{ pink: index % 2 === 0, new: index < newCards }}
                taps={{ wordCard: openWebGame }}
              />
            )}
          />
        ),
      }}
      taps={{
        btn_back: useWayBack(),
        challenge: () => stack && legacyNavigate(stack, '/wordsChallengePage'),
      }}
    />
  )
})
