import { backButton, childsTheme, frame, left, middle, right, screen, tabRow, titleBoard, wide } from '../kit'
import { purse, randomMode } from './parts/shop'

/** The settings of the rhythm game: its music, and the friend who dances to it. */
export const musicPackStage = screen('MusicPackStage', { background: childsTheme }, [
  // The shelf with what can be chosen.
  wide(frame({ name: 'frame_1171278748', y: 180, width: 2208, height: 880 })),
  middle(
    titleBoard('节奏音乐', { name: 'title', width: 380 }),
    randomMode(),
    tabRow({ x: 704, y: 1070, width: 800, height: 144 }, [
      { label: '音乐', name: 'frame_1171279235', chosen: 'on_music' },
      { label: '伙伴', name: 'frame_1171279236', chosen: 'on_partners' },
    ]),
  ),
  left(backButton('btn_back')),
  right(purse('gem', '101')),
])
