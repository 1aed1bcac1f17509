/*
 * Draws one stop of the path as a card whose looks follow from the lesson's progress and the
 * shared `HomeIsland`. The rules in islandRules say whether the lesson is open, done and starred;
 * the card turns this into one `data-state` and into the parts that the layout shows. A tap hands
 * the lesson to `state.openLesson` even when it is closed, so what happens then is decided there.
 */
import { observer } from 'mobx-react-lite'
import { api } from '@/core/net/api'
import { addressOnHost } from '@/core/startup/serverConfig'
import { isGuestUser } from '@/core/user/UserAccount'
import { LayoutScreen, livingClass } from '@/layout'
import { starPicture } from '@/ui/results/starPicture'
import type { HomeIsland } from './HomeIsland'
import { giftStone, isDone, type Stop, starsOf, stateOf } from './islandRules'
import { NewStars } from './NewStars'

/** A lesson's card: it leans to the left and to the right in turn. */
export const LessonNode = observer(({ state, stop }: { state: HomeIsland; stop: Stop }) => {
  const { lesson, unit } = stop
  const { lessonId, unitLessonId, title, cover } = lesson
  const isOpen = stateOf(lesson, api.serverTime, isGuestUser()) === 'open'
  const isPraised = lessonId === state.praised
  // Praise outranks the other conditions: a lesson just praised stays current though it is done.
  const isCurrent = isPraised || (isOpen && lessonId === state.currentLesson && !isDone(lesson))
  // The order matters, since the last match wins: a praised lesson that is done ends as 'current',
  // not 'done'.
  let mark = isOpen ? 'open' : 'closed'
  if (isDone(lesson)) mark = 'done'
  if (isCurrent) mark = 'current'
  const stars = starsOf(lesson)
  // Without a score the list is empty and all four pictures are undefined.
  const [img_star1, img_star2, img_star3, img_star4] = stars.map(star => starPicture(star))
  return (
    <div
      className="island-lesson"
      data-leans={lessonId % 2 ? 'right' : 'left'}
      data-lesson={lessonId}
      data-state={mark}
    >
      <div className={isCurrent ? livingClass('beats') : undefined}>
        <LayoutScreen
          layout="islandLesson"
          texts={{ unit: `Unit${unit}-${unitLessonId}`, title: title ?? '' }}
          pictures={{
            img_island_cover: cover ? addressOnHost(cover) : undefined,
            img_star1,
            img_star2,
            img_star3,
            img_star4,
            img_stone: giftStone(lesson),
          }}
          shown={{
            closed: !isOpen,
            current: isCurrent,
            done: isDone(lesson),
            stars: stars.length > 0 && !isPraised,
            new_stars: isPraised,
            img_stone: isOpen,
          }}
          nodes={{ new_stars: () => isPraised && <NewStars stars={stars} /> }}
          taps={{ islandLesson: () => state.openLesson(lesson) }}
        />
      </div>
    </div>
  )
})
