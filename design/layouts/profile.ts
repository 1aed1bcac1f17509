/*
 * Builds two screens: the profile with its figures, and the dialog where the name, picture, sex
 * and birthday are changed. Small helpers make the repeated cards, and the names they are given
 * become the names of the nodes, so each call needs names of its own. Words and numbers such as
 * "Lily" or "268" are samples in named nodes. Places inside a card count from the card's corner,
 * and a drawing uses the same coordinates as the box it is drawn for.
 */
import { actor, coin, cropped, face, gem, picture, place, radius, type Svg, shape } from '../art'
import {
  art,
  backButton,
  before,
  box,
  button,
  cornerMark,
  type DrawnNode,
  drawn,
  frame,
  left,
  leftOf,
  middle,
  panel,
  paperCard,
  right,
  roundButton,
  row,
  screen,
  showLetters,
  signPicture,
  spare,
  text,
  titleBoard,
  titlePlank,
  toggle,
} from '../kit'
import { firstFaces } from './parts/childPicture'

const feet = 1100
const sheet = { x: 968, y: 212, width: 1180, height: 930 }

/**
 * Both children are drawn in a picture of this size and at the same spot in it. So the boy's spare
 * picture can take the girl's place without a shift; a change for one has to hold for the other.
 */
const standsIn = { width: 780, height: 920 }
const child = (who: 'girl' | 'jim') => actor(who, standsIn.width / 2, 900, 820, { motion: 'cheer', moment: 0.5 })
/** The room that the sheet takes; the child's hand may reach behind it. */
const taken = 1170

/** The child's profile: who it is, and what it has learnt. */
export const profile = screen(
  'profile',
  {
    background: 'meadow',
    pictures: [spare('img_child_boy', standsIn.width, standsIn.height, child('jim')), ...firstFaces],
  },
  [
    leftOf(
      taken,
      feet,
      art(
        'img_child_girl',
        { x: -standsIn.width / 2, y: feet - 910, ...standsIn },
        place(-standsIn.width / 2, feet - 910, child('girl')),
      ),
    ),
    before(taken, titlePlank('Lily', { name: 'name', middle: 0, y: feet + 24, width: 340, style: '中标题_粗' })),
    right(
      panel(sheet, [
        text('Level 3', {
          name: 'level',
          x: 70,
          y: 112,
          width: 480,
          ...showLetters,
          scale: 1.5,
        }),
        text('剑桥启蒙', { name: 'alignment', x: 70, y: 206, width: 480, style: '小号文字', color: 'textSoft' }),
        fact('days', '连续学习', 'days_count', 'fire', 0),
        fact('words', '学过单词', 'words_count', 'books', 1),
        fact('sentences', '学过句型', 'sentences_count', 'microphone', 2),
        row({ x: 536, y: 60, width: 572, gap: 16, along: 'end' }, [
          stall('gems', 'gem_count', '#5FA99C', gem(52, 50, 86)),
          stall('coins', 'coin_count', '#E2694A', coin(52, 50, 82)),
        ]),
        frame({ name: 'skills', x: 600, y: 274, width: 450, height: 450 }),
        text('测一测，就能看到', {
          name: 'no_skills',
          x: 825,
          y: 736,
          width: 560,
          align: 'middle',
          style: '超小号文字_细',
          color: 'textSoft',
        }),
        button('定级测试', { name: 'test', x: 670, y: 776, width: 310, kind: 'second' }),
      ]),
      roundButton('pencil', 1962, 92, { name: 'edit' }),
      roundButton('gear', 2098, 92, { name: 'settings' }),
    ),
    middle(titleBoard('我的档案')),
    left(backButton('comp_btn_back')),
  ],
)

/** The child's gems or coins under an awning; a tap opens the shop where they are spent. */
function stall<const Name extends string, const Count extends string>(
  name: Name,
  count: Count,
  stripe: string,
  treasure: Svg,
) {
  // Two stalls and their gap fill the row on the sheet exactly: 278 + 16 + 278 = 572. A wider
  // stall needs a wider row there.
  const size = { width: 278, height: 210 }
  // Seven is an odd number, so the awning begins and ends with a coloured stripe. The same seven
  // stands in the loop below.
  const wide = size.width / 7
  const roof = Array.from({ length: 7 }, (_, index) => {
    // One stripe: along the top, 52 down, back to the left in a half ellipse 24 deep, and up
    // again. It hangs to 52 + 24 = 76, and its shadow, 9 lower, to 85, which stays above the row
    // that starts at 88.
    const hang = `M${index * wide} 0 h${wide} v52 a${wide / 2} 24 0 0 1 ${-wide} 0 Z`
    return place(0, 9, shape(hang, '#8A3F16', 0.14)) + shape(hang, index % 2 ? '#FFF4E0' : stripe)
  }).join('')
  // Serves both as the drawing's box and as the area that the awning is cropped to, so the stripes
  // get the round corners of the card at the top.
  const part = { x: 0, y: 0, width: size.width, height: 100 }
  return paperCard({ name, fill: '#FCEBC6', ...size }, [
    drawn(`img_roof_${name}`, part, cropped(part, radius.card, roof)),
    row({ y: 88, width: size.width, height: 100, along: 'middle' }, [
      drawn(`img_treasure_${name}`, { x: 0, y: 0, width: 104, height: 100 }, treasure),
      text('320', { name: count, width: 160, hug: true, style: '中标题_粗' }),
    ]),
  ])
}

/** A figure about the child, which leads to the page behind it. */
function fact<const Name extends string, const Count extends string>(
  name: Name,
  label: string,
  count: Count,
  drawing: string,
  index: number,
) {
  // Cards of 160 stand 190 apart, so the third runs from 284 + 2 * 190 = 664 to 824 on a sheet of
  // 930. A fourth would end at 1014, below the sheet. The picture's middle is that of its box: 32
  // + 92 / 2 = 78 and 27 + 92 / 2 = 73.
  return paperCard({ name, fill: '#FCEBC6', x: 70, y: 284 + index * 190, width: 440, height: 160 }, [
    drawn(`img_fact_${drawing}`, { x: 32, y: 27, width: 92, height: 92 }, picture(drawing, 78, 73, 92)),
    text(label, { x: 146, y: 46, width: 200, style: '超小号文字_粗', color: 'textSoft' }),
    text('268', { name: count, x: 146, y: 98, width: 220, style: '中标题_粗' }),
    signPicture('forward', 398, 74, 46, 'caramel'),
  ])
}

const paper = { x: 454, y: 206, width: 1300, height: 836 }
/**
 * The margin of 84 is the same on both sides: 84 + 1132 + 84 = 1300, the width of the paper.
 */
const inner = { x: 84, width: 1132 }
/**
 * Each number makes one face, with its own frames for the choice, the picture and the mark. Six
 * faces at steps of 189 take 5 * 189 + 188 = 1133, about the whole inner width, so another face
 * needs a smaller step or a second row.
 */
const numbers = [1, 2, 3, 4, 5, 6] as const

/** The page for changing the child's name and picture. Each change is saved at once, and the round button closes the page. */
export const profileEdit = screen('profileEdit', { fill: 'mask' }, [
  middle(
    panel(paper, [
      ...numbers.map(number =>
        frame({ name: `face_${number}`, x: inner.x + (number - 1) * 189, y: 92, width: 188, height: 200 }, [
          box({ x: 14, y: 10, width: 160, height: 168, radius: 84, fill: 'tanLip' }),
          box({ x: 14, y: 10, width: 160, height: 160, radius: 80, fill: '#FFF9EC' }),
          frame({ name: `face_${number}_chosen`, x: 14, y: 10, width: 160, height: 160 }, [
            box({ width: 160, height: 160, radius: 80, fill: 'lime' }),
          ]),
          frame({ name: `picture_${number}`, x: 24, y: 20, width: 140, height: 140 }),
          frame({ name: `face_${number}_mark`, x: 110, y: -6, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
        ]),
      ),
      line(
        'name',
        318,
        'identification-card',
        text('Lily', { name: 'name_text', x: 176, y: 58, width: 760, style: '中标题_粗' }),
      ),
      sexKey('girl', 'girl_chosen', '女孩', 0),
      sexKey('boy', 'boy_chosen', '男孩', 1),
      line(
        'birthday',
        628,
        'birthday-cake',
        text('2018年5月4日', { name: 'birthday_text', x: 176, y: 58, width: 760, style: '中标题_粗' }),
      ),
    ]),
    titlePlank('我的资料', { middle: 1104, y: paper.y }),
    roundButton('check', 1104, paper.y + paper.height + 92, { name: 'close', size: 146, kind: 'main' }),
  ),
])

/**
 * A row that leads on, with a drawing in front and a sign at the end. The caller hands in the
 * words as a finished node, placed from the row's corner, so that their name stays known to the
 * type. The rows at 318 and 628 leave room between them for the two keys at 470.
 */
function line<const Name extends string, Words extends string>(
  name: Name,
  y: number,
  drawing: string,
  words: DrawnNode<Words>,
) {
  return paperCard({ name, fill: '#FCEBC6', x: inner.x, y, width: inner.width, height: 130 }, [
    drawn(`img_line_${drawing}`, { x: 50, y: 18, width: 80, height: 80 }, picture(drawing, 90, 58, 80)),
    words,
    signPicture('forward', inner.width - 56, 58, 54, 'caramel'),
  ])
}

/**
 * The type ties the second name to the first: with 'girl', only 'girl_chosen' compiles. The second
 * key starts at 84 + 582 = 666 and ends at 1216, level with the rows. The toggle gets no label,
 * because the face and the words are laid over it at places of their own.
 */
function sexKey<const Name extends string>(name: Name, chosen: `${Name}_chosen`, label: string, index: number) {
  const size = { width: 550, height: 134 }
  const who = name === 'girl' ? 'girl' : 'jim'
  return frame({ x: inner.x + index * 582, y: 470, ...size }, [
    toggle('', { name, chosen, ...size }),
    drawn(`img_is_${name}`, { x: 44, y: 14, width: 92, height: 92 }, face(who, 90, 58, 44)),
    text(label, { x: 176, y: 60, width: 300, style: '中标题_粗' }),
  ])
}
