import { type Actor, actor, colors, disc, place } from '../../art'
import { art, frame, spare } from '../../kit'

const face = (who: Actor) => disc(76, 76, 60, '#BFE3EA') + actor(who, 74, 210, 166)

const spareFace = (name: string, who: Actor) => spare(name, 116, 116, place(-18, -18, face(who)))

/** The pictures of boys and girls who haven't chosen one yet. Moq stands in for everybody of whom less is known. */
export const firstFaces = [spareFace('img_avatar_boy', 'jim'), spareFace('img_avatar_girl', 'girl')]

/** The child's own picture; in the corner of every home it leads to the profile. */
export function childPicture<const Name extends string>(name: Name, x = 34, y = 20) {
  const ring = disc(76, 84, 70, colors.tanLip) + disc(76, 76, 70, '#FFF9EC')
  return frame({ name, x, y, width: 152, height: 160 }, [
    art('img_avatar_ring', { x: 0, y: 0, width: 152, height: 160 }, ring),
    art('img_avatar_mr', { x: 18, y: 18, width: 116, height: 116 }, face('moq'), { radius: 58 }),
  ])
}
