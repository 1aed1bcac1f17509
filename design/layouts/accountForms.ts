import { actor, picture } from '../art'
import { art, button, checkMark, type DrawnNode, field, frame, row, text } from '../kit'
import { accountForm, inner, line, wayIn } from './parts/accountForm'

const { x, width, middle } = inner
const feet = 1120

const uses = [
  { drawing: 'studio-microphone', words: '麦克风：听孩子说英语，给发音打分' },
  { drawing: 'mobile-phone', words: '手机号：用来登录，保存学习进度' },
  { drawing: 'shield', words: '账号可以随时注销，信息会一并删除' },
] as const

/** The very first page, on which a grown-up reads while a child waits. */
export const privacy = accountForm(
  'privacy',
  {
    title: '隐私保护提示',
    height: 950,
    company:
      actor('teacher', 140, feet - 50, 800, { motion: 'nod', moment: 0.4 }) +
      actor('girl', -130, feet + 10, 550, { motion: 'speak', moment: 0.6 }),
  },
  [
    text('请家长和孩子一起看一看', { x: middle, y: 142, align: 'middle', style: '中标题_粗' }),
    ...uses.flatMap(({ drawing, words }, index) => {
      const y = 266 + index * 108
      return [
        art(
          `img_use_${drawing.replace('-', '_')}`,
          { x: x + 14, y: y - 46, width: 92, height: 92 },
          picture(drawing, x + 60, y, 92),
        ),
        text(words, { x: x + 144, y, width: 680, style: '小号文字' }),
      ]
    }),
    line(566),
    row({ x, y: 580, width, height: 120, along: 'middle' }, [
      agreement('《用户协议》'),
      agreement('《隐私政策》'),
      agreement('《儿童个人信息保护规则》'),
    ]),
    button('不同意', { name: 'refuse', x, y: 734, width: 386, kind: 'second' }),
    button('监护人同意', { name: 'bt_监护人同意', x: x + 434, y: 734, width: 386 }),
  ],
)

/** The form for signing in with one tap, where the phone tells its own number; below are the other ways to sign in. */
export const oneKeyLogin = accountForm(
  'oneKeyLogin',
  {
    title: '一键登录',
    height: 950,
    company:
      actor('rabbit', 270, feet - 80, 600, { mirrored: true }) +
      actor('moq', -110, feet, 780, { motion: 'speak', moment: 0.6 }),
  },
  [
    text('138****8000', { name: 'phone', x: middle, y: 172, width, align: 'middle', style: '大标题_粗', scale: 1.5 }),
    text('认证服务由运营商提供', { x: middle, y: 260, align: 'middle', style: '超小号文字_细', color: 'textSoft' }),
    button('本机号码一键登录', { name: 'one_key', x, y: 330, width }),
    terms(452),
    line(594),
    frame({ y: 646, width: 1000, height: 190 }, [
      wayIn('phone_login', 'phone', '短信登录', middle - 318),
      wayIn('wechat_login', 'chat', '微信登录', middle - 106),
      wayIn('scan_login', 'scan', '扫码登录', middle + 106),
      wayIn('guest', 'person', '先逛一逛', middle + 318),
    ]),
  ],
)

/** The form for signing in with a phone number and the code that is sent to it. */
export const kivphoneLogin = accountForm(
  'kivphoneLogin',
  {
    title: '手机号登录',
    height: 950,
    company:
      actor('fox', 250, feet - 90, 540, { mirrored: true }) +
      actor('moq', -110, feet, 780, { motion: 'speak', moment: 0.6 }),
    says: "Hi! I'm Moq.",
    back: true,
  },
  [
    ...phoneAndCode(104),
    button('开始学习', { name: 'submit', x, y: 464, width }),
    button('开始学习', { name: 'submit_waits', x, y: 464, width, kind: 'disabled' }),
    terms(584),
    frame({ y: 708, width: 1000, height: 190 }, [
      wayIn('wechat_login', 'chat', '微信登录', middle - 150),
      wayIn('guest', 'person', '先逛一逛', middle + 150),
    ]),
  ],
)

/** The form for a parent who signed in another way, and still has to bind a phone number. */
export const kivphoneBind = accountForm(
  'kivphoneBind',
  {
    title: '绑定手机号',
    height: 720,
    company: actor('moq', -60, feet, 780, { motion: 'point', moment: 0.5 }),
    says: '换了手机，也能接着学',
    back: true,
  },
  [
    ...phoneAndCode(128),
    button('绑定', { name: 'submit', x, y: 486, width }),
    button('绑定', { name: 'submit_waits', x, y: 486, width, kind: 'disabled' }),
  ],
)

function agreement<Name extends string>(name: Name): DrawnNode<Name> {
  return row({ name, height: 120 }, [text(name, { style: '超小号文字_粗', color: 'caramelDark', hug: true })])
}

/** The agreement to the terms, which always needs a check mark and never just a button. */
function terms(y: number) {
  const words = { style: '超小号文字_细', color: 'textSoft', hug: true } as const
  return row({ x, y, width, height: 120, gap: 4 }, [
    row({ name: 'agree', height: 120, gap: 16 }, [checkMark('agreed'), text('我已阅读并同意', words)]),
    agreement('《用户协议》'),
    text('和', words),
    agreement('《隐私政策》'),
  ])
}

/** The fields for number and code, which the code fills in; below is a place for what is wrong. */
function phoneAndCode(y: number) {
  return [
    field({ x, y, width, height: 124, sign: 'phone' }, [
      frame({ name: 'phone', x: 122, width: width - 150, height: 124 }),
    ]),
    field({ x, y: y + 156, width: width - 340, height: 124, sign: 'key' }, [
      frame({ name: 'code', x: 122, width: width - 340 - 150, height: 124 }),
    ]),
    // This is the next step, until an SMS was sent.
    button('获取验证码', { name: 'get_code', x: x + width - 320, y: y + 166, width: 320 }),
    button('56秒', {
      name: 'get_code_waits',
      labelName: 'seconds',
      x: x + width - 320,
      y: y + 166,
      width: 320,
      kind: 'disabled',
    }),
    // What is wrong with the code or the number.
    frame({ name: 'frame_2', x, y: y + 288, width, height: 42 }, [
      text('验证码不对，请检查一下', {
        name: 'wrong',
        x: width / 2,
        y: 21,
        width,
        align: 'middle',
        style: '超小号文字_细',
        color: 'redLip',
      }),
    ]),
  ]
}
