import {
  actor,
  block,
  bunting,
  classroom,
  colors,
  cropped,
  disc,
  face,
  freePlace,
  picture,
  place,
  plank,
  portrait,
  shape,
  star,
  stroke,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  button,
  circle,
  component,
  drawn,
  frame,
  image,
  left,
  middle,
  overEdge,
  panel,
  portions,
  right,
  roundButton,
  screen,
  spread,
  standing,
  text,
  titleBoard,
  titlePlank,
} from '../kit'
import { rankRow, rankRowHeight, rankRowPictures, rowMiddle } from './parts/rankRow'
import { medalOf, rankMedals } from './parts/ranks'

const place5 = [0, 1, 2, 3, 4] as const
const turns = [-2.4, 1.6, 0, -1.6, 2.4]
/** The height of the line at each of its five places, as it hangs down in the middle. */
const hangs = [296, 316, 324, 316, 296]

const withLine = backdrop('classLine', width => {
  const cord = (up: number) => `M-10 ${250 + up} Q${width / 2} ${398 + up} ${width + 10} ${250 + up}`
  return (
    classroom(width) +
    shape(`${cord(0)} V262 Q${width / 2} 410 0 262 Z`, '#3B1F12', 0.1) +
    stroke(cord(0), '#A9773F', 12) +
    stroke(cord(-3), colors.tan, 5)
  )
})

const card = { width: 296, height: 452 }

/** A classmate's picture on the line, or a free place. */
function onLine<const At extends number>(at: At) {
  const y = hangs[at]! - 4
  const pegs = [-90, 90]
    .map(
      x =>
        block({ x: x - 11, y: -30, width: 22, height: 66 }, colors.woodDark, 8) +
        block({ x: x - 11, y: -32, width: 22, height: 60 }, colors.woodLight, 8),
    )
    .join('')
  const paper = (fill: string, lip: string) =>
    block({ x: -card.width / 2 + 8, y: 24, width: card.width, height: card.height }, '#5B2B19', 48, 0.14) +
    block({ x: -card.width / 2, y: 14, width: card.width, height: card.height }, lip, 48) +
    block({ x: -card.width / 2, y: 0, width: card.width, height: card.height }, fill, 48)
  const turned = (drawing: string) => place(card.width / 2 + 30, 50, drawing, { turn: turns[at] })
  const size = { x: 0, y: 0, width: card.width + 60, height: card.height + 110 }
  const middle = size.width / 2
  const words = { x: middle, width: card.width - 56, align: 'middle' } as const
  return frame({ name: `plus${at}` as const, x: -middle, y: y - 50, width: size.width, height: size.height }, [
    frame({ name: `member${at}` as const, ...size }, [
      drawn(
        `img_member_paper_${at}`,
        size,
        turned(paper(colors.paper, colors.tanLip) + disc(0, 168, 108, '#FFF1D2') + pegs),
      ),
      art(
        `img_member_${at}` as const,
        { x: middle - 94, y: 124, width: 188, height: 188 },
        place(middle - 94, 124, portrait('girl', 188)),
        { radius: 94 },
      ),
      text('Lily', { name: `eng${at}` as const, ...words, y: 376, style: '小标题_粗' }),
      text('李小雨', { name: `nick${at}` as const, ...words, y: 446, style: '小号文字', color: 'textSoft' }),
    ]),
    frame({ name: `free${at}` as const, ...size }, [
      drawn(`img_free_paper_${at}`, size, turned(paper('#F1E4CB', '#CDB48C') + freePlace(0, 168, 108) + pegs)),
      text('待加入', { ...words, y: 410, style: '小标题_粗', color: '#A98B6B' }),
    ]),
  ])
}

/** A light between two places on the line, which is lit when both are taken. */
function link<const At extends number>(at: At) {
  const spot = { x: -23, y: hangs[at === 0 || at === 3 ? 0 : 1]! - 276, width: 46, height: 52 }
  return frame(spot, [
    circle({ x: 23, y: 23, r: 23, fill: '#E8D6B6', lip: { height: 5, color: '#A98B6B' } }),
    frame({ name: `rectangle${at}` as const, width: 46, height: 52 }, [
      circle({ x: 23, y: 23, r: 23, fill: 'lime', lip: { height: 5, color: 'greenLip' } }),
    ]),
  ])
}

/** The first classmates: five pictures on a line. With the fifth one the class has a ranking of its own. */
export const joinClasses = screen('joinClasses', { background: withLine }, [
  spread(place5.map(at => [onLine(at)] as const)),
  standing(
    'middle',
    1200,
    drawn(
      'img_moq_in_class',
      { x: 130, y: 820, width: 320, height: 400 },
      actor('moq', 290, 1196, 350, { motion: 'cheer', moment: 0.5 }),
    ),
    drawn(
      'img_rabbit_in_class',
      { x: 1758, y: 770, width: 320, height: 450 },
      actor('rabbit', 1918, 1196, 340, { motion: 'speak', moment: 0.4, mirrored: true }),
    ),
  ),
  portions(276, 252.8, [link(0)], [link(1)], [link(2)], [link(3)], 252.8),
  middle(
    button('立刻邀请', { name: 'invite', x: 775, y: 1046, width: 658 }),
    titleBoard('实验小学三年级2班', { name: 'title', width: 840 }),
  ),
  left(backButton('btn_back')),
  right(roundButton('leave', 2098, 92, { name: 'leave' })),
])

const welcome = { x: 484, y: 316, width: 1240, height: 810 }
const foxOnWelcome = overEdge('fox', 674, welcome.y, 430, 'speak')
const moqOnWelcome = overEdge('moq', 1534, welcome.y, 430, 'speak')

/** The greeting for a child that has joined the class: two friends look over the edge. */
export const welcomeClass = screen('welcomeClass', { fill: 'mask' }, [
  middle(
    drawn(
      'img_welcome_flags',
      { x: 274, y: 0, width: 1660, height: 150 },
      bunting(274, 20, 830, 60) + bunting(1104, 20, 830, 60),
    ),
    foxOnWelcome.behind,
    moqOnWelcome.behind,
    panel(welcome, [
      drawn(
        'img_welcome_friends',
        { x: 60, y: 100, width: 1120, height: 440 },
        disc(620, 318, 196, '#FFF0C4') +
          face('jim', 320, 352, 112, '#FFF1D2') +
          face('fox', 920, 352, 112, '#FFF1D2') +
          disc(620, 318, 164, '#FFD64D') +
          star(470, 188, 76, 'full', -14) +
          star(772, 196, 62, 'full', 12) +
          picture('party-popper', 142, 408, 120) +
          place(1098, 408, picture('party-popper', 0, 0, 120), { mirrored: true }),
      ),
      image('img_avatar_mr', { x: 478, y: 176, width: 284, height: 284, radius: 142 }),
      text('杭州市西湖区实验小学三年级2班', {
        name: 'class',
        x: 620,
        y: 556,
        width: 1120,
        align: 'middle',
        style: '中标题_粗',
      }),
      button('知道了', { name: 'known', x: 291, y: 636, width: 658 }),
    ]),
    titlePlank('欢迎加入', { middle: 1104, y: welcome.y }),
    foxOnWelcome.paws,
    moqOnWelcome.paws,
  ),
])

const invitation = { x: 324, y: 690, width: 1560, height: 640 }
const letter = { x: 155, y: 84, width: 690, height: 388 }
const moqOnInvitation = overEdge('moq', 1540, invitation.y, 460)

/**
 * The invitation to the class: on the left the letter that a friend will get, and beside it the button to send it. A
 * tap elsewhere closes it.
 */
export const classInvite = screen('classInvite', { fill: 'mask' }, [
  middle(
    moqOnInvitation.behind,
    panel({ name: 'letter', ...invitation }, [
      box({ x: 141, y: 78, width: 718, height: 414, radius: 48, fill: 'tan' }),
      drawn(
        'comp_image_cjbj',
        letter,
        place(letter.x, letter.y, cropped({ ...letter, x: 0, y: 0 }, 32, invitationPicture())),
      ),
      text('李小雨邀请你加入', {
        name: 'inviter',
        x: 500,
        y: 374,
        width: 640,
        align: 'middle',
        style: '小号文字',
        color: 'textSoft',
      }),
      text('实验小学三年级2班', { name: 'class', x: 500, y: 432, width: 660, align: 'middle', style: '小号文字_粗' }),
      ...[0, 1, 2].map(index => circle({ x: 918 + index * 48, y: 272 - index * 10, r: 9 + index * 2, fill: 'tan' })),
      frame({ name: 'send', x: 1076, y: 96, width: 280, height: 400 }, [
        roundButton('chat', 140, 144, { size: 260, kind: 'main' }),
        text('发给好友', { x: 140, y: 350, align: 'middle', style: '中标题_粗' }),
      ]),
    ]),
    moqOnInvitation.paws,
  ),
])

/** The picture on the invitation, which is also sent as its small picture. */
function invitationPicture() {
  const scale = letter.width / 2208
  return (
    place(0, letter.height - 1242 * scale, classroom(2208), { scale }) +
    block({ x: 0, y: letter.height - 120, width: letter.width, height: 120 }, '#FBF6ED') +
    face('girl', 123, 146, 84, '#FFFDF7') +
    face('jim', 297, 146, 84, '#FFFDF7') +
    face('fox', 471, 146, 84, '#FFFDF7') +
    freePlace(625, 172, 54)
  )
}

const wide = 1440
const ranks = { x: 336, y: 206, width: 1536, height: 800 }
const columns = [
  { name: 'exp', x: 720, drawing: 'glowing-star', label: '经验值' },
  { name: 'day', x: 940, drawing: 'fire', label: '连学' },
  { name: 'score', x: 1160, drawing: 'microphone', label: '最高分' },
] as const
const levelColumn = 1356

/** The class's ranking of this week; the child's own row stays in sight below. */
export const classRanks = screen('classRanks', { background: backdrop('classroom', classroom) }, [
  middle(
    panel(ranks, [
      ...columns.map(({ x, drawing, label }) => heading(x + 48, drawing, label)),
      heading(levelColumn + 48, 'sports-medal', '等级'),
      frame({ name: 'comp_info', x: 24, y: 100, width: wide + 48, height: 650 }),
    ]),
    frame({ name: 'own', x: ranks.x, y: 1030, width: ranks.width, height: 180 }, [
      drawn(
        'img_own_plank',
        { x: 0, y: 0, width: ranks.width, height: 180 },
        plank({ x: 0, y: 0, width: ranks.width, height: 180 }),
      ),
      frame({ name: 'comp_user', x: 48, y: 17, width: wide, height: rankRowHeight }),
    ]),
    titleBoard('实验小学三年级2班', { name: 'title', width: 840 }),
  ),
  left(backButton('btn_back')),
  right(roundButton('pencil', 1950, 92, { name: '修改名字' }), roundButton('leave', 2098, 92, { name: 'leave' })),
])

function heading(x: number, drawing: string, label: string) {
  return frame({ x: x - 100, y: 44, width: 200, height: 60 }, [
    drawn(
      `img_head_${drawing.replaceAll('-', '_')}`,
      { x: 20, y: 6, width: 48, height: 48 },
      picture(drawing, 44, 30, 46),
    ),
    text(label, { x: 78, y: 31, style: '超小号文字_粗', color: 'caramelDark' }),
  ])
}

/** The row of a classmate: two names, and four figures. */
export const componentRank = component(
  'ComponentRank',
  { width: wide, height: rankRowHeight, pictures: [...rankRowPictures, ...rankMedals] },
  rankRow(wide, [
    text('Lily', { name: 'Mia', x: 288, y: rowMiddle - 22, width: 364, style: '小标题_粗' }),
    text('李小雨', {
      name: 'nickname',
      x: 288,
      y: rowMiddle + 28,
      width: 364,
      style: '超小号文字_细',
      color: 'textSoft',
    }),
    ...columns.map(({ name, x }) =>
      text('1240', { name, x, y: rowMiddle, width: 200, align: 'middle', style: '小标题_粗' }),
    ),
    art(
      'img_class_medal',
      { x: levelColumn - 52, y: rowMiddle - 52, width: 104, height: 104 },
      place(levelColumn - 52, rowMiddle - 52, medalOf('otter'), { scale: 104 / 300 }),
    ),
  ]),
)
