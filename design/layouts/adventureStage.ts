import { block, bookFace, picture, place, record } from '../art'
import {
  art,
  backButton,
  between,
  column,
  drawn,
  frame,
  left,
  living,
  middle,
  right,
  roundButton,
  row,
  screen,
  standing,
  stiff,
  stretching,
  text,
  titleBoard,
  widePanel,
} from '../kit'
import { partPictures } from './parts/adventureParts'
import { newWords } from './parts/newWords'
import { bank, deck, drawnPad, farSide, padPart, planks, reedsLeft, sky } from './parts/river'

const feet = deck + 34
const card = { width: 440, height: 537 }
const at = (index: number) => ({ x: 110 + index * 516, y: feet - card.height, ...card })

const pad = (x: number, y: number) =>
  frame({ x, y, width: 220, height: 172 }, [drawn('img_adventure_pad', padPart, drawnPad('spring'))])

/** The four parts of an adventure on the jetty. On the water lie its picture book and, in every third lesson, its song. */
export default screen('AdventureStage', { background: farSide('jqqm'), pictures: partPictures('part', 432, 380) }, [
  middle(...sky(), bank.node, planks.node),
  standing(
    'middle',
    feet,
    frame({ name: 'part1', ...at(0) }),
    frame({ name: 'part2', ...at(1) }),
    frame({ name: 'part3', ...at(2) }),
    frame({ name: 'part4', ...at(3) }),
  ),
  left(living('leans', reedsLeft.node)),
  between(
    { y: 906, before: 110, after: 540 },
    widePanel(
      { width: 1558, height: 284 },
      row({ width: 1514, height: 240, padding: [0, 28], gap: 16, fill: 'paper', radius: 52 }, [
        newWords('new_word', ['cat', 'dog', 'duck']),
        stretching(
          column({ width: 898, height: 236, along: 'middle', across: 'start' }, [
            text("It's a duck.", { name: 'sentence', width: 898, lines: 2, grows: true, style: '小标题_粗' }),
            text('会说出小动物的名字', {
              name: 'goal',
              width: 898,
              lines: 2,
              grows: true,
              style: '小号文字',
              color: 'textSoft',
            }),
            text('cat、dog、duck...', {
              name: 'hxzs',
              width: 898,
              grows: true,
              style: '小号文字_粗',
              color: 'caramelDark',
            }),
          ]),
        ),
        stiff(roundButton('notes', 66, 66, { name: 'goals' })),
      ]),
    ),
  ),
  right(
    frame({ name: 'frog', x: 1690, y: 900, width: 220, height: 310 }, [
      pad(0, 138),
      drawn('img_adventure_frog', { x: 40, y: 108, width: 140, height: 140 }, picture('frog', 110, 178, 130)),
    ]),
    frame({ name: 'song', x: 1690, y: 900, width: 220, height: 310 }, [
      pad(0, 138),
      drawn(
        'img_adventure_song',
        { x: 10, y: 20, width: 200, height: 200 },
        record(110, 120, 190, '#F7CF5E', 'musical-notes'),
      ),
      art(
        'img_song_cover',
        { x: 58, y: 68, width: 104, height: 104 },
        block({ x: 58, y: 68, width: 104, height: 104 }, '#F7CF5E') + picture('musical-notes', 110, 120, 64),
        { radius: 52 },
      ),
    ]),
    frame({ name: 'book', x: 1930, y: 900, width: 230, height: 310 }, [
      pad(5, 138),
      drawn(
        'img_adventure_book',
        { x: 20, y: 0, width: 190, height: 250 },
        place(22, 4, bookFace(176, 236, '#D9694B')),
      ),
      art(
        'img_book_cover',
        { x: 66, y: 22, width: 118, height: 158 },
        block({ x: 66, y: 22, width: 118, height: 158 }, '#FFF6E2') + picture('open-book', 125, 100, 92),
        { radius: 12 },
      ),
    ]),
  ),
  middle(titleBoard('L-4:Cat, Dog, Duck', { name: 'title', width: 960 })),
  left(backButton('btn_back')),
])
