import { type Actor, type CourseScene, friends, type Place, places, storyCast } from '../../design/art'
import { type Course, courses, wordsOf } from '../content'
import { firstCast } from '../lessons/lines'

/** What a picture of a course shows. */
export function sceneOf(course: Course): CourseScene {
  return {
    place: placeOf(course),
    people: castOf(course),
    things: [course.picture, ...wordsOf(course).map(word => word.picture)].filter(name => name !== null),
    turn: courses.indexOf(course),
  }
}

export const placeOf = ({ scene }: { scene: string }): Place => (isPlace(scene) ? scene : 'river')

const isPlace = (name: string): name is Place => name in places

/** Who is on a course's picture: first a guest who only comes in this story, then those who are on stage at its beginning. */
function castOf(course: Course): Actor[] {
  const guest = course.dialogue.find(({ speaker }) => speaker in storyCast && !(speaker in friends))?.speaker
  const names = guest ? [guest, ...firstCast(course)] : firstCast(course)
  return [...new Set(names)].map(name => storyCast[name]).filter(actor => actor !== undefined)
}
