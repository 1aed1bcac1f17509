import { type Actor, type CourseScene, friends, type Place, places, storyCast } from '../../design/art'
import { type Course, courses, wordsOf } from '../content'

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

/** A guest comes first: it is what this story is known by. */
function castOf({ dialogue }: Course): Actor[] {
  const speakers = [...new Set(dialogue.map(line => line.speaker))]
  const guest = speakers.find(name => name in storyCast && !(name in friends))
  return [...new Set([...(guest ? [guest] : []), ...speakers])].flatMap(name => storyCast[name] ?? [])
}
