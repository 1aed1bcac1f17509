import { trackAnalyticsEvent } from '@/core/net/analytics'
import { mainRouter } from '@/core/routes/mainRouter'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { AppState } from '@/core/startup/AppState'
import { logStudyTime } from '@/core/study/studyApi'
import { timeInFront } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { openPictureBook } from '@/reading'
import type { AudioStoryItem, ReadingBookItem } from './homeApi'

/** Opens the picture book of a lesson. Done when the child has put it away. */
export async function readBookOfLesson({ id, lessonId, name, stuPictureBook }: ReadingBookItem): Promise<void> {
  const about = { userID: AppState.instance.userId, bookID: lessonId ?? '', name: name ?? '' }
  trackAnalyticsEvent('Read_Picture_Book', about)
  if (id) await openPictureBook(mainRouter().stack, { id, stuPictureBook })
  debugLog('pop then')
}

/** Plays the song that a lesson has brought. Done when the child has heard enough of it. */
export async function hearSongOfLesson({ id, audioUri }: AudioStoryItem, lessonId: number): Promise<void> {
  const began = timeInFront()
  await openClassicScreens('/audioPlayPage', { id, param: audioUri })
  const seconds = Math.floor((timeInFront() - began) / 1000)
  logStudyTime({ event: 'WATCH_MV', lessonId, seconds })
}
