import { when } from 'mobx'
import { mainRouter } from '@/core/routes/mainRouter'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { ScreenState } from '@/core/screens/ScreenState'
import { openPictureBook } from '@/reading'
import { showGuideFinishPopup, showSpotlightStep05 } from '@/visitors'

const lessonId = 10000
/** The trial lesson, which comes with the app like the song. */
const lesson = { lessonId, assetsCover: `assets/kiv/lessons/${lessonId}/cover_u10000l10000.png` }
const song = 'video/how_old_are_you.mp4'

function isOpen(): boolean {
  const { top, front } = mainRouter().stack
  return top?.phase === 'open' && front?.phase === 'open'
}

/** The page on which a guest chooses a lesson, a song or a picture book to try. */
export class TrialPage extends ScreenState {
  override async start(): Promise<void> {
    // While the page still grows, the light would lie beside the adventure.
    await this.own(when(isOpen))
    if (await this.own(showSpotlightStep05())) await this.openLesson()
  }

  /** Opens the trial lesson. Afterwards the child may register. */
  async openLesson(): Promise<void> {
    await this.own(openClassicScreens('/LessonContentNewPage', { lesson: JSON.stringify(lesson) }))
    showGuideFinishPopup(() => openClassicScreens('/babyInfo', { canback: 0 }))
  }

  async playSong(): Promise<void> {
    await openClassicScreens('/audioPlayPage', { id: 0, param: song })
  }

  async readBook(): Promise<void> {
    await openPictureBook(mainRouter().stack, { id: lessonId })
  }
}
