/*
 * Draws one of several full-screen pages inside the app, picked by the path in the address's hash,
 * such as `#/pages/poster/index?rwtk=...`. The hash is split once at load into path and
 * parameters, and `open` then runs the matching page at once. The two campaign pages first fetch
 * the child's week and build everything from that one reply; the film and the channel tryout need
 * no data. Pages talk to the app by posting strings to named channels, and a page that fails while
 * it is built ends in a message with a way back.
 */
import { channel, tellApp } from '../channels.js'
import { element, letters, picture, show, showOnEasel, stage } from '../page.js'

// The campaigns' pages: the poster of the child's week, the row of seven days, and the film on the television.
const [path = '', query] = location.hash.slice(2).split('?')
const parameters = new URLSearchParams(query)
const leave = () => channel('backHomePage')?.postMessage('')
const back = () => element('back', '', leave)

interface Week {
  name: string
  isBoy: boolean
  days: number
  words: number
  cards: string[]
  /**
   * `days` here counts the stones already done and `target` is the number of stones, while the
   * `days` above fills the poster's stars.
   */
  challenge: { days: number; target: number; learntToday: boolean }
}

async function fetchWeek(): Promise<Week> {
  // The token is encoded again because reading it from the parameters has decoded it; without one,
  // an empty value is sent.
  const reply = await fetch(`/qyv-web/week?rwtk=${encodeURIComponent(parameters.get('rwtk') ?? '')}`)
  return reply.json()
}

async function poster(): Promise<void> {
  const { name, isBoy, days, words, cards } = await fetchWeek()
  // The letters are awaited before any drawing, as text on a canvas isn't redrawn when its font
  // arrives later.
  await Promise.all([letters(name, "100px 'Lilita One'"), letters('words')])
  const canvas = document.createElement('canvas')
  canvas.className = 'sheet'
  canvas.width = 660
  canvas.height = 880
  const pen = canvas.getContext('2d')!
  const [sheet, full, pale, drawn] = await Promise.all([
    picture(`/resources/web/${isBoy ? 'weekOfBoy' : 'weekOfGirl'}.webp`),
    picture('/resources/web/star.webp'),
    picture('/resources/web/pale.webp'),
    // A card that fails to load leaves its place empty.
    Promise.all(cards.map(card => picture(`/resources/courses/cards/${card}.webp`).catch(() => new Image()))),
  ])
  pen.textAlign = 'center'
  const write = (text: string, x: number, y: number, font: string, colour: string) => {
    pen.font = font
    pen.fillStyle = colour
    pen.fillText(text, x, y)
  }
  pen.drawImage(sheet, 0, 0, 660, 880)
  const title = `${name}'s Week`
  // Titles of up to 11 characters keep 100px and longer ones shrink to fit: "Anna's Week" has 11
  // and stays at 100px, "Alexander's Week" has 16 and gets 68.75px.
  const font = `${Math.min(100, 1100 / title.length)}px 'Lilita One'`
  pen.font = font
  pen.lineJoin = 'round'
  pen.lineWidth = 20
  pen.strokeStyle = '#5b2b19'
  // The outline comes before the fill, which covers the inner half of the 20px line and leaves a
  // rim of 10px. `write` sets its font only afterwards, so the outline needs the font set above.
  pen.strokeText(title, 330, 110)
  write(title, 330, 110, font, '#faa61f')
  for (let day = 0; day < 7; day++) pen.drawImage(day < days ? full : pale, 36 + day * 86, 586, 72, 72)
  // Four cards fill a row: card 5, counted from 0, lands at x 144 and y 768.
  for (const [index, card] of drawn.entries())
    pen.drawImage(card, 56 + (index % 4) * 88, 680 + Math.floor(index / 4) * 88, 78, 78)
  write(`${words}`, 530, 780, '700 120px ResourceHanRoundedCN', '#4f8f24')
  write('words', 530, 840, '700 44px ResourceHanRoundedCN', '#8f6145')

  // The picture is encoded at the tap, not when the button is made.
  const send = (name: string) => () => channel(name)?.postMessage(canvas.toDataURL('image/png'))
  const onEasel = element('poster')
  onEasel.append(canvas)
  const ways = element('ways')
  ways.append(
    element('act', '发送', send('shareImageToSession')),
    element('act second', '保存', send('shareImageToApp')),
  )
  const film = element('film', '', () => channel('openBrowerUrl')?.postMessage('app:videoPage'))
  await showOnEasel(['film'], onEasel, film, ways, back())
}

/** The stones where the tablet is held upright: how far right each is, in which row, and where the child has come from. */
const rows: [x: string, row: number, beside?: string][] = [
  ['290px', 0],
  ['590px', 0],
  ['890px', 0],
  ['960px', 0.5, '70px'],
  ['660px', 0.5, '70px'],
  ['360px', 0.5, '70px'],
  ['520px', 1],
]

async function sevenDays(): Promise<void> {
  const { isBoy, challenge } = await fetchWeek()
  const { days, target, learntToday } = challenge
  const child = isBoy ? 'boy' : 'girl'
  // With 3 days done, today is stone 4, or still stone 3 once the child has learnt today. The
  // limits keep it on an existing stone, so after the last day it stays at the target.
  const today = Math.max(1, Math.min(target, learntToday ? days : days + 1))
  const heightOf = (stone: number) => Math.sin(((stone - 1) / (target - 1)) * Math.PI * 2.4)
  const at = (made: HTMLElement, day: number) => {
    const part = (day - 1) / (target - 1)
    // Spreads any target over the seven places: of 4 stones, the parts 0, 1/3, 2/3 and 1 take rows
    // 0, 2, 4 and 6.
    const [x, row, beside = '-250px'] = rows[Math.round(part * (rows.length - 1))]!
    const wave = heightOf(day)
    // Where the child has climbed, the button hangs above the stone before: that one's tick stays in sight.
    const style = { part, wave, x, row, beside, lift: wave < heightOf(day - 1) ? '-170px' : '-30px' }
    // Only custom properties are set here, so the actual position is left to the style rules that
    // read them.
    for (const [name, value] of Object.entries(style)) made.style.setProperty(`--${name}`, `${value}`)
    made.classList.add('on-way')
    return made
  }
  const stones = Array.from({ length: target }, (_, index) =>
    at(element(`stone${index < days ? ' done' : ''}${index + 1 === today ? ' today' : ''}`, `${index + 1}`), index + 1),
  )
  const go = at(element('go', '', leave), today)
  const title = element('title', '连学7天，领海盗拼图')
  const way = element('way')
  // Each stone is drawn over the one after it.
  way.append(element('island'), ...stones.reverse(), at(element(`child ${child}`), today), go)
  await show(['crossing', 'island', child, 'play'], way, title, back())
}

async function video(): Promise<void> {
  const tell = (message: string) => channel('WebVideoPageBridge')?.postMessage(message)
  const film = document.createElement('video')
  film.src = '/resources/films/course-01-2.mp4'
  film.playsInline = true
  const play = element('play', '', () => {
    // A film that broke off is loaded again.
    if (film.error) film.load()
    if (film.paused) void film.play()
    else film.pause()
  })
  // A failed film doesn't count as paused by itself. Pausing it brings the button back through
  // `onpause` and makes the next tap load and play again.
  film.onerror = () => film.pause()
  film.onclick = () => film.pause()
  // Replaces the whole class, so one state drives out the other. The button follows the film's own
  // events, not the taps, and so stays right when something else pauses the film.
  const is = (state: string) => () => {
    play.className = `play ${state}`
  }
  film.onplay = is('waits')
  film.onwaiting = is('waits')
  film.onplaying = is('away')
  film.onpause = is('')
  // The film pauses when the app goes to the background.
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) film.pause()
  })
  // This event can come again, for instance after the film was reloaded, so the app may get the
  // message more than once.
  film.oncanplay = () => tell('ready-to-play')
  const seen = element('seen')
  film.ontimeupdate = () => seen.style.setProperty('--seen', `${film.currentTime / film.duration}`)
  const set = element('television')
  set.append(film, play)
  await show(
    ['cinema', 'television', 'play', 'girlWatching', 'foxWatching'],
    set,
    element('girl-watching'),
    element('fox-watching'),
    seen,
    element('back', '', () => tell('back')),
  )
}

/**
 * The page for trying out the channels: a button for each thing that a page may ask of the app, and the app's last
 * answer.
 */
async function channels(): Promise<void> {
  const answer = element('answer', '—')
  for (const name of ['parentsConfirmedSucceed', 'uploadResult', 'notification']) {
    Reflect.set(window, name, (given: unknown) => {
      answer.textContent = `${name} ${JSON.stringify(given) ?? ''}`
    })
  }
  const dot =
    'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='
  // Each key is both the channel's name and the button's caption.
  const messages = {
    openBrowerUrl: `${location.origin}/`,
    backHomePage: '',
    shareImageToApp: dot,
    shareImageToSession: dot,
    shareImageToTimeline: dot,
    shareTextToClipboard: 'Hello, Moq!',
    addTeach: '',
    parentsConfirmed: '',
    uploadImg: 'a token',
    checkNotification: '',
    openAppSettings: '',
    analyticsEvent: 'web_page_test',
    appEvent: '{"event":"web_page_test"}',
  }
  const asks = element('asks')
  for (const [name, message] of Object.entries(messages))
    asks.append(element('act', name, () => channel(name)?.postMessage(message)))
  await show(['crossing'], asks, answer, back())
}

const pages: Record<string, () => Promise<void>> = {
  'pages/video/index': video,
  'pages/channels/index': channels,
  'pages/poster/index': poster,
  'pages/sevenDays/index': sevenDays,
}

async function open(): Promise<void> {
  try {
    // An unknown path throws here too, and ends like a failed fetch. Without `await`, a page's
    // later rejection would slip past the `catch`.
    await pages[path]!()
  } catch {
    stage.replaceChildren(element('said', '页面打不开，请稍后再试'), back())
    tellApp('lost')
  }
}

void open()
