import { actor, roundButton as roundButtonDrawing, star } from '../art'
import {
  art,
  backButton,
  box,
  checkMark,
  childsTheme,
  component,
  cornerMark,
  drawn,
  frame,
  left,
  middle,
  paperCard,
  right,
  ring,
  row,
  screen,
  spare,
  tabRow,
  text,
  titleBoard,
  wide,
} from '../kit'

/** The music of the rhythm game, and the friend who dances to it. */
export const musicPackStage = screen('MusicPackStage', { background: childsTheme }, [
  wide(frame({ name: 'frame_1171278748', y: 196, width: 2208, height: 850 })),
  middle(
    titleBoard('节奏音乐', { name: 'title', width: 520 }),
    tabRow({ x: 704, y: 1070, width: 800, height: 144 }, [
      { label: '音乐', name: 'frame_1171279235', chosen: 'on_music' },
      { label: '伙伴', name: 'frame_1171279236', chosen: 'on_partners' },
    ]),
  ),
  left(backButton('btn_back')),
  right(
    paperCard({ name: 'frame_1171276470', x: 1834, y: 36, width: 310, height: 120 }, [
      frame({ x: 26, y: 22, width: 60, height: 60 }, [checkMark('random')]),
      text('随机模式', { x: 104, y: 52, style: '小号文字_粗' }),
    ]),
  ),
])

const size = { width: 480, height: 620 } as const
const stars = [1, 2, 3, 4, 5] as const

/** A record, how hard its beat is, and whether it plays along. */
export const musicPackItem = component(
  'musicPackItem',
  {
    ...size,
    pictures: [spare('img_yyzt', 132, 132, roundButtonDrawing('pause', 66, 66))],
  },
  [
    paperCard({ ...size, height: 600 }, [
      frame({ name: 'chosen', ...size, height: 600 }, [ring({ ...size, height: 600 }, 'lime', 'greenLip')]),
      box({ x: 24, y: 24, width: 432, height: 340, radius: 36, fill: '#FBE0A8' }),
      frame({ name: 'record', x: 90, y: 44, width: 300, height: 300 }),
      art('img_yybf', { x: 338, y: 296, width: 132, height: 132 }, roundButtonDrawing('play', 404, 362)),
      text('快乐小鼓', { name: 'title', x: 36, y: 430, width: 300, style: '小标题_粗' }),
      row(
        { x: 32, y: 486, height: 60, gap: 4 },
        stars.map(place =>
          frame({ width: 54, height: 60 }, [
            drawn('img_star_hollow', { x: 0, y: 0, width: 54, height: 60 }, star(27, 28, 48, 'empty')),
            frame({ name: `level_${place}`, width: 54, height: 60 }, [
              drawn('img_star_filled', { x: 0, y: 0, width: 54, height: 60 }, star(27, 28, 48)),
            ]),
          ]),
        ),
      ),
    ]),
    frame({ name: 'check', width: 0, height: 0 }, [cornerMark('check', 452, 26)]),
  ],
)

const partner = { width: 480, height: 500 } as const

/** A friend who can hold the cards. */
export const rhythmPartnerItem = component('rhythmPartnerItem', partner, [
  paperCard({ ...partner, height: 480 }, [
    frame({ name: 'chosen', ...partner, height: 480 }, [ring({ ...partner, height: 480 }, 'lime', 'greenLip')]),
    box({ x: 24, y: 24, width: 432, height: 330, radius: 36, fill: '#DDEFC8' }),
    art('img_partner', { x: 24, y: 38, width: 432, height: 316 }, actor('moq', 240, 340, 290)),
    text('聪明小团獭', { name: 'title', x: 240, y: 410, width: 420, align: 'middle', style: '小标题_粗' }),
  ]),
  frame({ name: 'check', width: 0, height: 0 }, [cornerMark('check', 452, 26)]),
])
