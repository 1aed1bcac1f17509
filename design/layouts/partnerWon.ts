import { box, button, frame, middle, right, roundButton, screen, text, titlePlank, wide } from '../kit'
import { starsAround } from './parts/starsAround'

/**
 * The page for a piece of a friend's puzzle, which seven days of learning have brought; after the last piece the friend
 * itself is in the middle.
 */
export const partnerWon = screen('partnerWon', { background: 'celebration' }, [
  wide(frame({ name: 'elsewhere', width: 2208, height: 1242 })),
  middle(
    starsAround(),
    frame({ name: 'partner', x: 744, y: 60, width: 720, height: 720 }),
    box({ x: 674, y: 880, width: 860, height: 116, radius: 48, fill: 'paper', lip: { height: 12, color: 'tanLip' } }),
    text('拼图集齐了，它来陪你学单词', {
      name: 'words',
      x: 1104,
      y: 948,
      width: 800,
      align: 'middle',
      style: '小标题_粗',
    }),
    titlePlank('新伙伴来啦！', { name: 'title', middle: 1104, y: 826, width: 860 }),
    button('去看看', { name: 'go', x: 864, y: 1056, width: 480 }),
  ),
  right(roundButton('close', 2098, 92, { name: 'close' })),
])
