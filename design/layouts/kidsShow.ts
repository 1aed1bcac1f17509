/*
 * Builds the parts of the children's show as separate components: two tops, a card, the controls
 * over a film with the foot below, a back button, and the invitation for parents. They share one
 * width of 1242, and showTop and the invitation also share the drawn stage, which adapts to the
 * height it is given. States such as current, paused, failed and liked are named frames that are
 * all present in the layout, so showing or hiding them is left to the user of a component. Titles,
 * names and counts are sample texts in named nodes.
 */
import { actor, block, bunting, clothesOf, dressed, oval, picture, place, type Svg, shape } from '../art'
import {
  backButton,
  box,
  button,
  column,
  component,
  drawn,
  frame,
  image,
  panel,
  paperCard,
  ring,
  roundButton,
  text,
  titleBoard,
} from '../kit'

/** The width of the children's show. It is made for a tablet that is held upright: as wide as other pages are high. */
const width = 1242

/** A stage between its curtains. */
function littleStage(height: number): Svg {
  // A fifth of the width, 248.4. The curtain's outline is made of multiples of it, from 1.3 folds
  // (about 323) at the top to half a fold at the hem, while its heights are shares of the stage's
  // height.
  const fold = width * 0.2
  // Drawn from x 0 to the right, and mirrored at the right edge so that it hangs inwards there as
  // well. The hem at 0.86 of the height is just below the start of the floor at 0.84 (645 and 630
  // on a stage of 750), so no strip of wall shows beneath it.
  const curtain = (x: number, mirrored: boolean) =>
    place(
      x,
      0,
      shape(`M0 0 H${fold * 1.3} Q${fold * 1.1} ${height * 0.5} ${fold * 0.5} ${height * 0.86} H0 Z`, '#8D6BA0') +
        shape(
          `M${fold * 0.5} 0 H${fold * 0.8} Q${fold * 0.7} ${height * 0.5} ${fold * 0.28} ${height * 0.86} H${fold * 0.1} Q${fold * 0.5} ${height * 0.5} ${fold * 0.5} 0 Z`,
          '#A98ABA',
        ),
      { mirrored },
    )
  // The order is from back to front. The cone of light runs down to the full height, and the floor
  // then covers its lower end, where the oval takes over as the pool of light. The curtains come
  // last, over the edges of everything else.
  return (
    block({ x: 0, y: 0, width, height }, '#F9D9A0') +
    shape(`M${width * 0.5} ${-height * 0.2} L${width * 0.2} ${height} H${width * 0.8} Z`, '#FFF1CE') +
    block({ x: 0, y: height * 0.84, width, height: height * 0.16 }, '#C4854A') +
    block({ x: 0, y: height * 0.84, width, height: 10 }, '#E0B27C') +
    oval(width / 2, height * 0.92, width * 0.26, height * 0.05, '#E0B27C') +
    curtain(0, false) +
    curtain(width, true)
  )
}

/**
 * The stage in showTop is drawn 746 high, so it goes on for 60 below the component's own end.
 */
const top = { width, height: 686 } as const

/**
 * Both figures are placed at 644 and 648, on the floor that starts at 746 * 0.84, about 627. Their
 * boxes overlap between 490 and 580, where Moq is in front because he comes later. showTopLying
 * uses the names introduce and btn_back too, so rename them in both.
 */
export const showTop = component('showTop', top, [
  drawn('img_show_stage', { x: 0, y: 0, width, height: 746 }, littleStage(746) + bunting(200, 150, width - 400, 40)),
  drawn(
    'img_show_lily',
    { x: 180, y: 214, width: 400, height: 456 },
    actor('girl', width / 2 - 250, 644, 376, { motion: 'speakHappy', moment: 0.4 }),
  ),
  drawn(
    'img_show_moq',
    { x: 490, y: 210, width: 420, height: 460 },
    actor('moq', width / 2 + 70, 648, 396, { motion: 'cheer', moment: 0.5 }),
  ),
  titleBoard('宝贝秀', { middle: width / 2 }),
  button('我也来秀', { name: 'introduce', x: 884, y: 528, width: 310, kind: 'second' }),
  backButton('btn_back'),
])

/** The top of the page without the stage, for which there is no room in landscape. */
export const showTopLying = component('showTopLying', { width, height: 200 }, [
  titleBoard('宝贝秀', { middle: width / 2 }),
  button('我也来秀', { name: 'introduce', x: 900, y: 36, width: 310, kind: 'second' }),
  backButton('btn_back'),
])

/**
 * Card and ring take their size from here, but the parts within have fixed numbers: the photo, for
 * instance, is 481 wide to leave 22 on both sides of 525.
 */
const card = { width: 525, height: 694 } as const

/**
 * The ring comes before the paper, which covers it wherever they overlap, so it shows just around
 * the card. The play button spans 440 - 84 = 356 to 524; the child's name may reach 354 and so
 * ends before it. The count in `seen` may reach 92 + 90 = 182, exactly where the heart's box
 * begins.
 */
export const showCard = component('showCard', card, [
  frame({ name: 'current', width: card.width, height: card.height }, [ring(card, 'orange', 'orangeLip')]),
  paperCard(card, [
    image('img_boy', { x: 22, y: 22, width: 481, height: 446, radius: 34 }),
    box({ x: 36, y: 36, width: 112, height: 56, radius: 20, fill: 'brown' }),
    text('NO.1', { name: 'number', x: 92, y: 64, width: 100, align: 'middle', style: '超小号文字_粗', color: 'label' }),
    text('My cat', { name: 'title', x: 34, y: 510, width: 350, style: '小标题_粗' }),
    text('Mia', { name: 'name', x: 34, y: 564, width: 320, style: '小号文字', color: 'textSoft' }),
    drawn('img_show_eyes', { x: 34, y: 602, width: 48, height: 48 }, picture('eyes', 58, 626, 46)),
    text('326', { name: 'seen', x: 92, y: 626, width: 90, style: '超小号文字_粗', color: 'textSoft' }),
    drawn('img_show_heart', { x: 182, y: 602, width: 48, height: 48 }, picture('red-heart', 206, 626, 42)),
    text('88', { name: 'thanks', x: 238, y: 626, width: 90, style: '超小号文字_粗', color: 'textSoft' }),
  ]),
  frame({ name: 'play', x: 350, y: 500, width: 180, height: 180 }, [
    roundButton('play', 90, 90, { size: 168, kind: 'main' }),
  ]),
])

/**
 * Shared by the title and the text of the child. The shadow keeps them readable whatever colours
 * the film has behind them.
 */
const overFilm = { color: 'label', shadow: 'brown' } as const

/** The controls over the lower part of a child's film. */
export const showOver = component('showOver', { width, height: 1100 }, [
  frame({ name: 'paused', x: 521, y: 0, width: 200, height: 200 }, [
    roundButton('play', 100, 100, { size: 168, kind: 'paper' }),
  ]),
  frame({ name: 'failed', x: 121, y: 10, width: 1000, height: 180 }, [
    box({ width: 1000, height: 180, radius: 48, fill: '#000000', opacity: 0.56 }),
    text('视屏加载失败，请检查网络', { x: 500, y: 90, align: 'middle', style: '中标题_粗', color: 'label' }),
  ]),
  // The child's text is at the lower end of its column, so that a longer one reaches further up.
  column({ x: 60, y: 410, width: 880, height: 610, gap: 40, along: 'end', across: 'start' }, [
    text('My cat', { name: 'title', width: 880, lines: 2, grows: true, style: '大标题_粗', ...overFilm }),
    text("Hi! I'm Mia. I have a cat.", {
      name: 'content',
      width: 880,
      lines: 6,
      grows: true,
      style: '中标题_粗',
      ...overFilm,
    }),
  ]),
  frame({ name: 'thank', x: 970, y: 830, width: 224, height: 224 }, [
    roundButton('heart', 112, 112, { size: 208, kind: 'main' }),
    frame({ name: 'liked', width: 224, height: 224 }, [
      drawn('img_show_thanked', { x: 42, y: 36, width: 140, height: 140 }, picture('red-heart', 112, 106, 130)),
    ]),
  ]),
])

/**
 * The slider starts 46 above the component, so whatever holds the foot must not cut that off. The
 * count in `thanks` is centred on 1082, the same x as the heart button in showOver (970 + 112), so
 * the two line up when both components start at the same left edge.
 */
export const showFoot = component('showFoot', { width, height: 154 }, [
  frame({ name: 'slider', x: 40, y: -46, width: 1162, height: 84 }),
  drawn('img_show_seen', { x: 60, y: 52, width: 84, height: 84 }, picture('eyes', 102, 94, 80)),
  text('326', { name: 'seen', x: 164, y: 94, width: 300, style: '中标题_粗', color: 'label' }),
  text('88', { name: 'thanks', x: 1082, y: 94, width: 200, align: 'middle', style: '中标题_粗', color: 'label' }),
])

/**
 * A component of its own, as neither showOver nor showFoot has a back button.
 */
export const showBack = component('showBack', { width: 200, height: 180 }, [backButton('btn_back')])

/**
 * Leaves 48 on both sides and ends at 2150, 58 above the end of the invitation.
 */
const sheet = { x: 48, y: 700, width: width - 96, height: 1450 }
/**
 * Counted from the panel's edge, not from the page's: 573 here is 48 + 573 = 621 on the page,
 * which is width / 2.
 */
const middle = sheet.width / 2
/**
 * `body` picks both the figure and its clothes, so the two can't be mixed up. The figures are
 * placed at 660, where the purple box begins. A motion other than 'cheer' is caught at moment 0.4.
 */
const someone = (body: 'girl' | 'jim', at: number, x: number, height: number, motion: string) =>
  dressed(actor(body, x, 660, height, { motion, moment: motion === 'cheer' ? 0.5 : 0.4 }), clothesOf(body, at))

/** The scale of the texts, as a tablet in landscape shows the page at half its size. */
const large = 1.3
/**
 * For the lines in the sheet, 1060 of its 1146 wide. `y` is set by hand for each, so a text that
 * grows to two lines needs `lines` and more distance to the next: the first one has 2 and is
 * followed after 110, while the two halves of the last sentence are 72 apart.
 */
const line = (words: string, y: number, lines = 1) =>
  text(words, { x: middle, y, width: 1060, lines, align: 'middle', style: '中号文字', scale: large })

/** The page that tells parents how their child gets into the show. All of it is for parents, so nothing is orange. */
export const showInvitation = component('showInvitation', { width, height: 2208 }, [
  drawn(
    'img_show_invites',
    { x: 0, y: 0, width, height: 750 },
    littleStage(750) +
      bunting(-30, 60, width / 2 + 30, 60) +
      bunting(width / 2, 60, width / 2 + 30, 60) +
      someone('jim', 1, width / 2 - 340, 440, 'cheer') +
      actor('rabbit', width / 2 + 340, 654, 470, { motion: 'cheer', moment: 0.5 }) +
      someone('girl', 0, width / 2, 530, 'speakHappy'),
  ),
  box({ y: 660, width, height: 1560, radius: 72, fill: '#8D6BA0' }),
  panel(sheet, [
    text('征集开始啦！', { x: middle, y: 108, align: 'middle', style: '大标题_粗', scale: 1.6, color: '#29133B' }),
    text('快来上传宝贝风采吧！', { x: middle, y: 206, align: 'middle', style: '大标题_粗', color: 'caramel' }),
    line('据调查，喜欢表达的孩子更加自信阳光，也更开朗！', 346, 2),
    line('希望家长多多鼓励小朋友秀秀英语~', 456),
    line('添加下方客服微信，发送宝贝说英语的视频，', 552),
    line('通过审核后即可展示啦！', 624),
    box({ x: 66, y: 700, width: sheet.width - 132, height: 660, radius: 56, fill: '#FBDBA7' }),
    box({ x: middle - 210, y: 744, width: 420, height: 420, radius: 40, fill: '#FFFFFF' }),
    frame({ name: 'code', x: middle - 190, y: 764, width: 380, height: 380 }),
    text('微信号：moq', {
      name: 'account',
      x: middle,
      y: 1224,
      width: 900,
      align: 'middle',
      style: '小标题_粗',
      scale: large,
    }),
    text('扫码或截屏添加', { x: middle, y: 1302, align: 'middle', style: '小号文字', scale: large, color: 'textSoft' }),
  ]),
  roundButton('close', 130, 122, { name: 'close', size: 170 }),
])
