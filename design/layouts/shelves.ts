import { actor, bubble, oval, picture, shelf } from '../art'
import { component, drawn, text } from '../kit'

/** The board under each row of a list on shelves, as long as the widest screen. */
export const shelfBoard = component('shelfBoard', { width: 2760, height: 88 }, [
  drawn('img_shelf_board', { x: 0, y: 0, width: 2760, height: 88 }, shelf(2760, 0)),
])

const friend = { width: 300, height: 340 } as const

/** Moq beside the things on a shelf, where there is room. */
export const shelfFriend = component('shelfFriend', friend, [
  drawn(
    'img_shelf_friend',
    { x: 0, y: 0, ...friend },
    actor('moq', 160, 326, 310, { motion: 'point', moment: 0.5, mirrored: true }),
  ),
])

const feet = 900

/** What is shown while the shelves are empty: Moq waits beside his basket, and says what will come. */
export const emptyShelf = component('emptyShelf', { width: 1400, height: 940 }, [
  drawn(
    'img_empty_shelf',
    { x: 0, y: 0, width: 1400, height: 940 },
    bubble({ x: 560, y: 60, width: 800, height: 250 }, { x: 470, y: 400 }) +
      oval(800, feet - 4, 150, 20, '#5B2B19', 0.2) +
      picture('basket', 800, feet - 130, 290) +
      actor('moq', 330, feet, 680, { motion: 'point', moment: 0.5 }),
  ),
  text('收到的都会放在这里', {
    name: 'words',
    x: 960,
    y: 185,
    width: 680,
    lines: 2,
    align: 'middle',
    style: '中标题_粗',
  }),
])
