import { actor, covers } from '../art'
import {
  backButton,
  drawn,
  frame,
  left,
  living,
  middle,
  right,
  roundButton,
  row,
  screen,
  spare,
  standing,
  titleBoard,
} from '../kit'
import { bank, deck, farSide, names, planks, reedsLeft, reedsRight, sky } from './parts/river'

const scene = { width: 432, height: 380 }
const step = { width: 480, height: 586 }
const feet = deck + 34

/** The steps from the course board to a lesson: the words first, then the lesson, then what is still weak. */
export default screen(
  'commonxxhj',
  {
    background: farSide('jqqm'),
    pictures: [
      ...names.map(name => farSide(name).picture),
      ...[bank, planks, reedsLeft, reedsRight].flatMap(part => part.pictures),
      spare('img_step_words', scene.width, scene.height, covers.fruit(scene.width, scene.height)),
      spare('img_step_weak', scene.width, scene.height, covers.review(scene.width, scene.height)),
    ],
  },
  [
    middle(...sky(), bank.node, planks.node),
    standing(
      'middle',
      feet,
      row({ x: 90, y: feet - step.height, width: 1600, height: step.height, gap: 66, along: 'middle' }, [
        // Step by step: the words, the lesson, and what is still weak.
        frame({ name: 'frame_1171275663', ...step }),
        frame({ name: 'frame_1171275664', ...step }),
        frame({ name: 'frame_1171275665', ...step }),
      ]),
      drawn(
        'img_moq_beside_steps',
        { x: 1710, y: feet - 560, width: 430, height: 580 },
        actor('moq', 1920, feet, 520, { motion: 'stand', mirrored: true }),
      ),
    ),
    left(living('leans', reedsLeft.node), backButton('comp_btn_back')),
    // This leads to the other courses of the level.
    right(living('leans', reedsRight.node), roundButton('grid', 2098, 92, { name: 'frame_1171277316' })),
    middle(titleBoard('At the Fruit Shop', { name: 'title', width: 960 })),
  ],
)
