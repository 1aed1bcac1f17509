import { actor, classroom, coin, gem, oval, picture, type Svg } from '../art'
import {
  backButton,
  backdrop,
  box,
  button,
  drawn,
  field,
  frame,
  left,
  middle,
  overEdge,
  panel,
  screen,
  text,
  titleBoard,
} from '../kit'
import { accountForm, inner } from './parts/accountForm'
import { childPicture, firstFaces } from './parts/childPicture'

const paper = { x: 324, y: 262, width: 1560, height: 700 }
const moq = overEdge('moq', 1644, paper.y, 390, 'think')

/** What is lost with the account. The first entry has the child's own picture. */
const things: readonly (readonly [name: string, drawing?: Svg])[] = [
  ['资料'],
  ['录音', picture('studio-microphone', 75, 75, 150)],
  ['学习进度', picture('books', 75, 75, 150)],
  ['宝石', gem(75, 75, 140)],
  ['团獭币', coin(75, 75, 140)],
]

const look = { background: backdrop('classroom', classroom), pictures: firstFaces }

/** What is lost when an account is removed, each thing with its picture. The orange button keeps the account. */
export const accountRemoval = screen('accountRemoval', look, [
  middle(
    moq.behind,
    panel(paper, [
      text('注销以后，这些会全部删除，找不回来', { x: 780, y: 128, align: 'middle', style: '中标题_粗' }),
      ...things.map(([name, drawing], index) =>
        frame({ x: 82 + index * 284, y: 206, width: 260, height: 300 }, [
          box({ width: 260, height: 300, radius: 32, fill: '#FBEFD4' }),
          drawing
            ? drawn(
                `img_goes_${index}`,
                { x: 55, y: 46, width: 150, height: 150 },
                `<g transform="translate(55 46)">${drawing}</g>`,
              )
            : childPicture('child', 54, 42),
          text(name, { x: 130, y: 250, width: 240, align: 'middle', style: '小标题_粗' }),
        ]),
      ),
      text('请家长来决定。确认时会给手机发一条验证码。', {
        name: 'how',
        x: 780,
        y: 590,
        width: 1300,
        align: 'middle',
        style: '小号文字',
        color: 'textSoft',
      }),
    ]),
    moq.paws,
    button('继续注销', { name: 'go_on', x: 660, y: 1020, width: 420, kind: 'danger' }),
    button('留下来', { name: 'stay', x: 1128, y: 1020, width: 420 }),
    titleBoard('注销账号'),
  ),
  left(backButton('comp_btn_back')),
])

const slots = ['1', '2', '3', '4', '5', '6'] as const
const slot = { width: 120, height: 160, step: 140 }

/** The form for the code from the SMS. It has six places, and goes on by itself after the last digit. */
export const removalCode = accountForm(
  'removalCode',
  {
    title: '请输入验证码',
    height: 690,
    company:
      oval(290, 1114, 130, 18, '#5B2B19', 0.2) +
      picture('mobile-phone', 290, 948, 350) +
      picture('incoming-envelope', 330, 680, 180, 8) +
      actor('moq', -130, 1120, 780, { motion: 'listen', moment: 0.5 }),
    back: true,
  },
  [
    text('已发送短信验证码到:1*********0', {
      name: 'des',
      x: inner.middle,
      y: 160,
      width: 820,
      align: 'middle',
      style: '中号文字',
    }),
    ...slots.map((name, index) =>
      field({ x: inner.x + index * slot.step, y: 236, width: slot.width, height: slot.height }, [
        box({
          name: `next_${name}`,
          width: slot.width,
          height: slot.height,
          radius: 32,
          border: { width: 7, color: 'caramel' },
        }),
        text('', { name, x: 60, y: 84, width: 110, align: 'middle', style: '大标题_粗', scale: 1.4 }),
      ]),
    ),
    frame({ name: 'code', x: inner.x, y: 236, width: inner.width, height: slot.height }),
    text('验证码不对，请检查一下', {
      name: 'wrong',
      x: inner.middle,
      y: 436,
      width: inner.width,
      align: 'middle',
      style: '超小号文字_细',
      color: 'redLip',
    }),
    button('重新获取', { name: 'again', x: 300, y: 492, width: 400, kind: 'second' }),
    button('56秒', { name: 'again_waits', labelName: 'seconds', x: 300, y: 492, width: 400, kind: 'disabled' }),
  ],
)
