// The two campaigns that run: the poster of the child's week, and the row of seven days.
const [stage] = document.getElementsByTagName('main')
/**
 * The hash holds a path and a query: `#/pages/poster/index?rwtk=abc` gives `pages/poster/index`
 * and `rwtk=abc`.
 */
const [path, query] = location.hash.slice(2).split('?')
const asked = new URLSearchParams(query)

/**
 * The height always stands for 1242 design pixels and the width varies: a window of 1000 by 621
 * has scale 0.5 and a stage 2000 wide.
 */
const fill = () => {
  const scale = innerHeight / 1242
  stage.style.width = `${innerWidth / scale}px`
  stage.style.transform = `scale(${scale})`
}
addEventListener('resize', fill)
// Needed once by hand, as no resize comes at the start and sevenDays measures the stage's width.
fill()

const element = (className, text = '', tap) => {
  const made = document.createElement(tap ? 'button' : 'div')
  return Object.assign(made, { className, textContent: text, onclick: tap ?? null })
}
/** Stands when all of it is there. */
async function show(name, ...things) {
  const ground = element('ground')
  ground.style.backgroundImage = `url(/resources/web/${name}.webp)`
  // The old content stays until these pictures are loaded. One that fails rejects, which leads to
  // the message at the end.
  await Promise.all([name, 'girl', 'back'].map(part => picture(`/resources/web/${part}.webp`)))
  stage.replaceChildren(ground, ...things)
}
const leave = () => window.backHomePage?.postMessage('')
const back = () => element('back', '', leave)
/**
 * Loading with `crossOrigin` keeps the canvas readable for toDataURL when pictures come from
 * another origin.
 */
const picture = address =>
  new Promise((resolve, reject) => {
    Object.assign(new Image(), {
      crossOrigin: 'anonymous',
      onload: ({ target }) => resolve(target),
      onerror: reject,
      src: address,
    })
  })

async function poster({ name, days, words, cards }) {
  const canvas = Object.assign(document.createElement('canvas'), { className: 'sheet', width: 660, height: 880 })
  const pen = canvas.getContext('2d')
  // Promise.all keeps the order, so the first three are the fixed pictures and the rest are the
  // cards.
  const [sheet, full, pale, ...drawn] = await Promise.all([
    ...['week', 'star', 'pale'].map(part => picture(`/resources/web/${part}.webp`)),
    ...cards.map(card => picture(`/resources/courses/cards/${card}.webp`)),
  ])
  const write = (text, x, y, font, colour) => {
    Object.assign(pen, { font, fillStyle: colour, textAlign: 'center' })
    pen.fillText(text, x, y)
  }
  pen.drawImage(sheet, 0, 0, 660, 880)
  const title = `${name}'s Week`
  // Long titles shrink: 11 characters get 100px, 16 get 68.75px.
  const letters = `${Math.min(100, 1100 / title.length)}px Show`
  Object.assign(pen, { font: letters, textAlign: 'center', lineJoin: 'round', lineWidth: 20, strokeStyle: '#5b2b19' })
  // The outline goes first, as the fill then covers its inner half.
  pen.strokeText(title, 330, 110)
  write(title, 330, 110, letters, '#faa61f')
  // With 3 days, the first three of seven stars are full.
  for (let day = 0; day < 7; day++) pen.drawImage(day < days ? full : pale, 36 + day * 86, 586, 72, 72)
  // Four cards to a row: index 5 lands at 144, 768.
  for (const [index, card] of drawn.entries())
    pen.drawImage(card, 56 + (index % 4) * 88, 680 + Math.floor(index / 4) * 88, 78, 78)
  write(`${words}`, 530, 780, '700 120px Rounded', '#4f8f24')
  write('words', 530, 840, '700 44px Rounded', '#8f6145')

  const send = channel => () => window[channel]?.postMessage(canvas.toDataURL('image/png'))
  const onEasel = element('poster')
  onEasel.append(canvas)
  const ways = element('ways')
  ways.append(
    element('act', '发送', send('shareImageToSession')),
    element('act second', '保存', send('shareImageToApp')),
  )
  await show('easel', onEasel, ways, back())
}

async function sevenDays({ challenge: { days, target, learntToday } }) {
  const width = stage.clientWidth
  // The stone to stand on: after 2 days it is 3, or 2 if today's lesson is done, and at most the
  // target.
  const today = Math.min(target, learntToday ? days : days + 1)
  // The stones climb 260 from left to right on a sine wave. With 7 stones and a width of 2000, the
  // middle one is at left 700 and top about 827.
  const places = Array.from({ length: target }, (_, index) => {
    const part = index / (target - 1)
    return { left: 260 + part * (width - 1120), top: 1010 - part * 260 + Math.sin(part * Math.PI * 2.4) * 90 }
  })
  const at = (made, { left, top }) => {
    Object.assign(made.style, { left: `${left}px`, top: `${top}px` })
    return made
  }
  const stones = places.map((place, index) =>
    at(element(`stone${index < days ? ' done' : ''}${index + 1 === today ? ' today' : ''}`, `${index + 1}`), place),
  )
  const here = places[today - 1]
  const go = at(element('go', '', leave), { left: here.left + 80, top: here.top - 60 })
  const title = element('title', '连学7天，领海盗拼图')
  await show('crossing', ...stones, at(element('child'), here), go, title, back())
}

const pages = { 'pages/poster/index': poster, 'pages/sevenDays/index': sevenDays }
// The status isn't checked: an empty object makes either page throw, and the catch shows the
// message, as it does for an unknown path.
fetch(`/qyv-web/week?rwtk=${encodeURIComponent(asked.get('rwtk') ?? '')}`)
  .then(reply => reply.json())
  .then(async week => {
    // Canvas text doesn't wait for fonts, so they are loaded before the page draws. The sample has
    // a Latin and a Chinese character, for fonts split by script.
    await Promise.all(
      ['100px Show', '700 40px Rounded', '700 40px Chinese'].map(font => document.fonts.load(font, 'A发')),
    )
    await pages[path](week)
  })
  .catch(() => stage.replaceChildren(element('said', '页面打不开，请稍后再试'), back()))
