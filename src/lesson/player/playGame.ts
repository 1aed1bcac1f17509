import { pushRouteByName } from '@/core/routes/mainRouter'
import type { Play } from './Play'

/** Opens the moles' game with the words of the unit. The lesson waits until the child has won them back. */
export async function playGame(play: Play): Promise<void> {
  const { courseId, stuCourseId, level } = play.lesson
  play.cover(true)
  await pushRouteByName('/whackAMole_page', { coursesID: courseId, stuCourseId, level })
  play.cover(false)
}
