import {
  actor,
  block,
  book,
  callRoom,
  callRoomHeight,
  callWall,
  colors,
  cropped,
  disc,
  flag,
  lessonScenes,
  oval,
  peeking,
  picture,
  place,
  record,
  roundButton,
  type SignName,
  type Svg,
  sign,
  stroke,
  telephone,
  windowView,
} from './art'
import { type Picture, widest } from './kit'
import { older } from './olderPictures'

/** What stands on the table where Jim rings up. */

/** The sign for right or wrong, large enough for who can't read either word. */
const answer = (name: SignName, face: string, lip: string): Svg =>
  disc(128, 144, 128, lip) +
  disc(128, 128, 128, colors.paper) +
  disc(128, 128, 106, face) +
  stroke('M76 62 Q128 28 180 62', '#FFFFFF', 13, 0.4) +
  sign(name, 128, 132, 176)

/** Moq, who looks over the upper edge of what is below the picture. */
function lookingOver(height: number): Svg {
  const moq = peeking('moq', height / 2, height * 0.9, height, { motion: 'nod', moment: 0 })
  return moq.behind + moq.paws
}

const box = (face: string, lip: string): Svg =>
  oval(260, 306, 250, 20, '#5B2B19', 0.22) +
  block({ x: 30, y: 46, width: 460, height: 256 }, lip, 34) +
  block({ x: 30, y: 46, width: 460, height: 242 }, face, 34) +
  block({ x: 222, y: 46, width: 76, height: 242 }, '#FFE9A8') +
  block({ x: 8, y: 6, width: 504, height: 78 }, lip, 26) +
  block({ x: 8, y: 0, width: 504, height: 70 }, face, 26) +
  block({ x: 222, y: 0, width: 76, height: 70 }, '#FFE9A8')

/** Jim's picture when he rings, in a ring of light, 356 across. */
const caller: Svg =
  disc(178, 178, 178, colors.yellow) +
  place(
    22,
    22,
    cropped(
      { x: 0, y: 0, width: 312, height: 312 },
      156,
      disc(156, 156, 156, '#BFE3EA') + actor('jim', 152, 478, 408, { motion: 'speakHappy', moment: 0.4 }),
    ),
  )

/** The sound waves on the right of a ringing telephone. */
const ringing: Svg = [0, 1, 2]
  .map(wave => {
    const x = 14 + wave * 62
    const high = 110 + wave * 56
    return stroke(`M${x} ${236 - high} Q${x + 34 + wave * 12} 236 ${x} ${236 + high}`, colors.yellow, 24 - wave * 3)
  })
  .join('')

const testKinds = ['ear-light', 'speech-balloon', 'headphone', 'national-park', 'puzzle-piece']

/** The book that the first lesson opens: friends at the fair. */
const friendsBook: Svg =
  book(180, 480, 470, '#5B9DB8', 'circus-tent') +
  place(
    58,
    36,
    cropped(
      { x: 0, y: 0, width: 264, height: 290 },
      20,
      place(132 - 1104 * 0.34, 290 - 1190 * 0.34, lessonScenes.amusement_park_poster(2208), { scale: 0.34 }) +
        actor('moq', 82, 280, 196, { motion: 'speakHappy', moment: 0.4 }) +
        actor('jim', 188, 280, 184, { motion: 'speak', moment: 0.4 }),
    ),
  )

export const callPictures: readonly Picture[] = [
  {
    path: 'assets/kiv/images/bg_preview.webp',
    width: widest,
    height: callRoomHeight,
    svg: callRoom(widest),
  },
  older('bg_preview_wall', 1310, 360, callWall),
  older('bg_phonex', 600, 1142, telephone()),
  older('button-right', 256, 274, answer('check', colors.lime, colors.greenLip)),
  older('button-wrong', 256, 274, answer('close', colors.red, colors.redLip)),
  { path: 'assets/kiv/images/bg_lesson_teacher.webp', width: 356, height: 356, svg: caller },
  older('bg_ringing', 190, 472, ringing),
  older('bg_moq_listens', 560, 710, actor('moq', 300, 680, 640, { motion: 'listen', moment: 0.5 })),
  older('bg_teddy', 440, 340, oval(220, 300, 210, 22, '#5B2B19', 0.2) + picture('teddy-bear', 220, 170, 300, 4)),
  older('bg_window', 440, 400, windowView(20, 20, 400, 340)),
  older('ic_play', 240, 250, roundButton('play', 120, 125, { size: 228, kind: 'main' })),
  older('bg_moq_looks', 330, 330, lookingOver(330)),
  older('bg_moq_cheers', 600, 640, actor('moq', 300, 620, 590, { motion: 'cheer', moment: 0.5, mirrored: true })),
  older('btn_stage_next', 200, 210, roundButton('forward', 100, 105, { size: 190, kind: 'main' })),
  older('bg_preview_false', 128, 128, picture('seedling', 64, 64, 128)),
  older('bg_reward_book', 520, 330, box('#E2694A', '#B5482F')),
  older('bg_reward_song', 520, 330, box('#5FA99C', '#3B7F76')),
  older('book/10000', 360, 490, friendsBook),
  older('home/music_cover/lv334-4', 480, 480, record(240, 236, 470, '#F7D3DC', 'birthday-cake')),
  older('ic_test_flag', 130, 130, flag(14, 124)),
  ...testKinds.map((drawing, index) => ({
    path: `assets/kiv/lessons/test/table_${index + 1}.png`,
    width: 92,
    height: 92,
    svg: picture(drawing, 46, 46, 92),
  })),
]
