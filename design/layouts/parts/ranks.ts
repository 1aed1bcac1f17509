import { medal, picture, place, type Svg } from '../../art'
import { type Picture, spare } from '../../kit'

/** A child's ranks, from the first to the highest: the code asks for them by these names. */
const animals = {
  bee: 'honeybee',
  mouse: 'mouse-face',
  rabbit: 'rabbit-face',
  otter: 'otter',
  wolf: 'wolf',
  eagle: 'eagle',
  crocodile: 'crocodile',
  tiger: 'tiger-face',
  bear: 'bear',
  rhino: 'rhinoceros',
  elephant: 'elephant',
  dragon: 'dragon-face',
}

export type Rank = keyof typeof animals

/** A rank's medal, 300 wide and high; it looks pale until the child has reached it. */
export const medalOf = (rank: Rank, reached = true): Svg =>
  medal(150, 128, 246, picture(animals[rank], 0, 0, 112), reached)

const ranks = Object.keys(animals) as Rank[]

/** The medals of all ranks, such as "image_otter", for layouts whose code exchanges them. */
export const rankMedals: readonly Picture[] = ranks.map(name => spare(`image_${name}`, 300, 300, medalOf(name)))

export const paleMedals: readonly Picture[] = ranks.map(name =>
  spare(`image_${name}_ahead`, 300, 300, medalOf(name, false)),
)

export const largeMedals: readonly Picture[] = ranks.map(name => ({
  path: `assets/x/images/level_icon/${name}.png`,
  width: 680,
  height: 680,
  svg: place(0, 0, medalOf(name), { scale: 680 / 300 }),
}))
