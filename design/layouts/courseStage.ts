/*
 * Puts the river page together from groups held to the middle, left or right of the screen, with
 * one panel stretched between the sides. The river parts come from parts/river, and bank, planks,
 * reedsLeft and pad are used twice: their nodes are placed in the screen, and their pictures are
 * listed in its options. The background begins as farSide('jqqm'), yet the pictures of all names
 * are listed too, so the screen carries every far side. The three step frames are empty, and the
 * mole's frame begins hidden.
 */
import { actor, mole } from '../art'
import {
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
import { newWords } from './parts/newWords'
import { bank, deck, farSide, names, pad, planks, reedsLeft, sky } from './parts/river'

/**
 * The same size as compTask1 in courseMap.ts, which keeps its own copy of these numbers, so a
 * change to one doesn't reach the other.
 */
const step = { width: 480, height: 586 }
/**
 * The line on which the steps and Moq stand, 34 below the top value of the deck. It is also handed
 * to standing, so all of them move together.
 */
const feet = deck + 34
/**
 * Steps are 540 apart and 480 wide, which leaves 60 between them: they begin at 110, 650 and 1190.
 * The third ends at 1670, 40 before Moq's drawing at 1710. Taking the height from feet puts their
 * lower edge on that line.
 */
const at = (index: number) => ({ x: 110 + index * 540, y: feet - step.height, ...step })

/** The page between a course's card and its lesson: three steps on the river of its level, and what the child will learn. */
export default screen(
  'CourseStage',
  {
    background: farSide('jqqm'),
    pictures: [
      ...names.map(name => farSide(name).picture),
      ...[bank, planks, reedsLeft, pad].flatMap(part => part.pictures),
    ],
  },
  [
    middle(...sky(), bank.node, planks.node),
    standing(
      'middle',
      feet,
      frame({ name: 'step1', ...at(0) }),
      frame({ name: 'step2', ...at(1) }),
      frame({ name: 'step3', ...at(2) }),
      drawn(
        'img_moq_shows',
        { x: 1710, y: feet - 560, width: 446, height: 580 },
        actor('moq', 1920, feet, 520, { motion: 'speak', moment: 0.6, mirrored: true }),
      ),
    ),
    left(living('leans', reedsLeft.node)),
    between(
      { y: 906, before: 110, after: 350 },
      widePanel(
        { width: 1748, height: 284 },
        row({ width: 1704, height: 240, padding: [0, 28], gap: 40, fill: 'paper', radius: 52 }, [
          newWords('thing', ['red-apple', 'pear', 'lemon']),
          stretching(
            column({ width: 1040, height: 236, along: 'middle', across: 'start' }, [
              text('Can I have three apples?', {
                name: 'sentence',
                width: 1040,
                lines: 2,
                grows: true,
                style: '小标题_粗',
              }),
              text('会买水果', {
                name: 'goal',
                width: 1040,
                lines: 2,
                grows: true,
                style: '小号文字',
                color: 'textSoft',
              }),
              text('apple、pear、lemon...', {
                name: 'hxzs',
                width: 1040,
                grows: true,
                style: '小号文字_粗',
                color: 'caramelDark',
              }),
            ]),
          ),
          // This shows what the child learns in the course.
          stiff(roundButton('notes', 66, 66, { name: 'Frame 1171278425' })),
        ]),
      ),
    ),
    right(frame({ x: 1920, y: 1064, width: 220, height: 172 }, [pad.node])),
    // The mole with a word that was forgotten. The child gets it back by playing.
    right(
      frame({ name: 'Frame 1410140177', x: 1890, y: 836, width: 280, height: 390, hidden: true }, [
        drawn('img_map_mole', { x: 0, y: 0, width: 280, height: 390 }, mole(140, 380, 1.12, { drawing: '' })),
        text('spicy', { name: 'weak', x: 140, y: 262, width: 230, align: 'middle', style: '小号文字_粗' }),
      ]),
    ),
    right(roundButton('microphone', 2098, 92, { name: 'report' })),
    middle(titleBoard('L-4:At the Fruit Shop', { name: 'title', width: 960 })),
    left(backButton('btn_back')),
  ],
)
