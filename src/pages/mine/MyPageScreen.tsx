/*
 * Draws the child's page and wires its taps. Reports and ranking open their locations directly,
 * the shelves go to one page with a parameter, and the games go through the state, which fetches
 * and prepares the cards first. The counts in studyState decide which shelves are marked as
 * filled. Without a page stack in the context, nothing is opened.
 */
import { useContext } from 'react'
import { legacyNavigate, legacyNavigateWithParams } from '@/core/routes/legacyRouter'
import type { LegacyLocation } from '@/core/routes/legacyRoutes'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { MyPage } from './MyPage'

/**
 * Undefined, null and 0 all count as none.
 */
const isSome = (count?: number | null) => (count ?? 0) > 0

export default screen(MyPage, ({ state }) => {
  const stack = useContext(PageStackContext)
  const open = async (path: LegacyLocation) => stack && legacyNavigate(stack, path)
  // Waits for the navigation to end before it asks for new counts, since both belong to the same
  // shelves.
  const openShelf = async (param: string) => {
    if (stack) await legacyNavigateWithParams(stack, '/minePage', { param, bookBack: 'true' })
    void state.ask(refreshStudyNewStatus())
  }
  const { cardCount, pictureBookCount, audioCount } = studyState.counts
  return (
    <LayoutScreen
      layout="myPage"
      fit="fitHeight"
      texts={{ name: UserAccount.instance.student.name || '小朋友' }}
      shown={{ has_cards: isSome(cardCount), has_books: isSome(pictureBookCount), has_music: isSome(audioCount) }}
      taps={{
        btn_back: useWayBack(),
        reports: () => open('/reportListPage'),
        ranking: () => open('/rankPage'),
        card_box: () => stack && state.openCardBoxGame(stack),
        library: () => openShelf('library'),
        music: () => openShelf('music'),
        game: () => stack && state.openCardGame(stack),
      }}
    />
  )
})
