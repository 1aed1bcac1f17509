import { pushRouteByName } from '@/core/routes/mainRouter'
import type { Play } from './Play'

/** The moles have the words of the unit: the lesson waits until the child has them back. */
export async function playGame(play: Play): Promise<void> {
  const { courseId, stuCourseId, level } = play.lesson
  play.cover(true)
  await pushRouteByName('/whackAMole_page', { coursesID: courseId, stuCourseId, level })
  play.cover(false)
}
