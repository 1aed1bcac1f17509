/*
 * Holds the state behind the child's page: it takes over the study counts and opens the two card
 * games. Both games go the same way: fetch the cards, speak a line if there are none, prepare the
 * files, and only then open the host page. A step that yields nothing ends the way.
 */
import { parse } from 'valibot'
import { openGameHostPage } from '@/core/routes/openGameHostPage'
import type { PageStack } from '@/core/routes/PageStack'
import { ScreenState } from '@/core/screens/ScreenState'
import { serverConfig } from '@/core/startup/serverConfig'
import { refreshStudyNewStatus, studyCounts } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { guideVoice } from '@/media/sound/guideVoice'
import { fetchGameCards, fetchNewCardPage } from '../cardApi'
import { prepareCardGameResources } from '../cardFiles'

const mostCards = 100

/** The page with everything that belongs to the child, on two shelves. */
export class MyPage extends ScreenState {
  constructor({ lessonStatus }: { lessonStatus: unknown }) {
    super()
    // A wrong shape throws before the assignment, so the shared counts stay as they were.
    studyState.counts = parse(studyCounts, lessonStatus)
  }

  async openCardBoxGame(stack: PageStack): Promise<void> {
    const cards = (await this.ask(fetchNewCardPage(0, mostCards)))?.result
    if (!cards) return
    if (!cards.length) {
      void guideVoice.say('music/jim0013.mp3')
      return
    }
    if (!(await this.own(prepareCardGameResources(cards)))) return
    await openGameHostPage(stack, { path: 'card_box', query: `isAppReview=${serverConfig.reviewMode}` })
    // Asked for only after the host page call has ended; nothing waits for the answer.
    void this.ask(refreshStudyNewStatus())
  }

  async openCardGame(stack: PageStack): Promise<void> {
    const cards = await this.ask(fetchGameCards())
    if (cards && !cards.length) void guideVoice.say('music/jim0016.mp3')
    else if (cards && (await this.own(prepareCardGameResources(cards))))
      await openGameHostPage(stack, { path: 'card_game' })
  }
}
