import {
  appear,
  type Card,
  drawn,
  element,
  fitStage,
  gameCards,
  leave,
  opened,
  picture,
  play,
  say,
  whenHidden,
} from '../host'
import { type Lane, Ride } from './Ride'

const [stage] = document.getElementsByTagName('main')
const size = fitStage(stage as HTMLElement)

/** Each lane's middle, and its scale. */
const lanes = [
  { y: 640, scale: 0.74 },
  { y: 850, scale: 0.96 },
  { y: 1060, scale: 1.16 },
] as const
const riderHeight = 500
const moqX = () => Math.max(330, size.width * 0.22)

const show = (mood: string, ...things: (Node | false | undefined)[]) => {
  if (!stage) return
  stage.className = mood
  stage.replaceChildren(...things.filter(thing => thing instanceof Node))
}

/** Lines of the current; the near ones are longer. */
const current = () =>
  Array.from({ length: 14 }, (_, index) => {
    const line = element('current')
    const near = index / 14
    line.style.top = `${520 + near * 640}px`
    line.style.left = `${((index * 617) % 2400) - 200}px`
    line.style.width = `${90 + near * 170}px`
    line.style.animationDelay = `${-((index * 37) % 26) / 10}s`
    return line
  })

const water = () => [element('river'), ...current()]

const cardsOnLine = 7

function begin(cards: Card[], query: URLSearchParams): void {
  const hung = cards
    .slice(0, cardsOnLine)
    .map(card => element('card hung', {}, picture(card, 'drawn'), document.createTextNode(card.name)))
  const coins = query.get('gameCoin')
  show(
    'ready',
    ...water(),
    element('line', {}, ...hung),
    rider(),
    element('bank'),
    element('title', { text: 'River Ride' }),
    coins ? element('count coins', { text: coins }) : undefined,
    element('sign back', { tap: () => leave() }),
    cards.length > 0 && element('go', { tap: () => ride(cards, query) }),
  )
  appear()
}

const rider = () => element('moq', {}, element('mood'))
const placeOf = (lane: Lane) => {
  const { y, scale } = lanes[lane]
  return `translate(${moqX() - 310}px, ${y - riderHeight}px) scale(${scale})`
}

function ride(cards: Card[], query: URLSearchParams): void {
  const game = new Ride(cards.length)
  const moq = rider()
  const word = element('', { tag: 'span' })
  const count = element('count', { text: '0' })
  const done = element('done')
  const repeat = () => wanted() && void say(wanted() as Card)
  const wanted = () => cards[game.wanted]
  const sea = element('at')
  let swimmers: HTMLElement[] = []
  let before = performance.now()
  let rests = false

  show(
    'riding',
    ...water(),
    sea,
    moq,
    element('bank'),
    element('board wanted', {}, element('sign speaker', { tap: repeat }), word),
    element('sign pause', { tap: pause }),
    count,
    element('way', {}, done),
  )

  // Only the last finger that came down steers, as a thumb may lie on the glass.
  let finger = -1
  const steer = (event: PointerEvent) => {
    if (rests || (event.target as Element).closest('button')) return
    if (event.type === 'pointerdown') finger = event.pointerId
    if (event.pointerId !== finger) return
    const y = (event.clientY / innerHeight) * 1242
    const nearest = lanes.findIndex((lane, index) => y < (lane.y + (lanes[index + 1]?.y ?? 9999)) / 2 - 40)
    game.steer(nearest < 0 ? 2 : nearest)
    moq.style.zIndex = `${game.lane}`
  }
  addEventListener('pointerdown', steer)
  addEventListener('pointermove', steer)

  function pause(): void {
    rests = true
    const rest = element(
      'rest',
      {},
      element('home', { tap: () => end(() => leave(game.caught.length)) }),
      element('go', {
        tap: () => {
          rest.remove()
          rests = false
          before = performance.now()
          requestAnimationFrame(frame)
        },
      }),
    )
    stage?.append(rest)
  }
  whenHidden(() => {
    if (!rests) pause()
  })

  function end(next: () => void): void {
    rests = true
    removeEventListener('pointerdown', steer)
    removeEventListener('pointermove', steer)
    next()
  }

  function bringWave(): void {
    word.textContent = wanted()?.name ?? ''
    repeat()
    swimmers = game.wave.map(({ card }) => {
      const known = card === undefined ? undefined : cards[card]
      return element('swimmer', {}, known ? picture(known, 'swims') : element('rock'))
    })
    sea.replaceChildren(...swimmers)
    stage?.style.setProperty('--round', `${1200 / game.speed}s`)
  }

  const react = (mood: string, milliseconds: number) => {
    moq.classList.add(mood)
    setTimeout(() => moq.classList.remove(mood), milliseconds)
  }

  function frame(now: number): void {
    if (rests) return
    const seconds = Math.min(0.05, (now - before) / 1000)
    before = now
    moq.style.transform = placeOf(game.lane)
    const toMoq = size.width - moqX() - 100
    const happened = game.step(seconds, { toMoq, toEnd: size.width + 420 })
    if (happened === 'wave') {
      bringWave()
    } else if (happened === 'caught') {
      play([660, 880, 1320])
      react('glad', 700)
      count.textContent = `${game.caught.length}`
      const met = swimmers[game.wave.findIndex(({ lane }) => lane === game.lane)]
      met?.classList.add('taken')
      const burst = element('burst')
      burst.style.left = `${moqX() + 60}px`
      burst.style.top = `${lanes[game.lane].y - 330}px`
      stage?.append(burst)
      setTimeout(() => burst.remove(), 600)
    } else if (happened === 'wrong') {
      play([220, 180], { kind: 'sine', seconds: 0.16 })
      react('shake', 500)
      repeat()
    } else if (happened === 'hop') {
      play([330, 520], { kind: 'sine' })
      react('hop', 700)
    } else if (happened === 'over') {
      end(() => tell(cards, game.caught, query))
      return
    }
    done.style.width = `${100 * game.done}%`
    for (const [index, { lane }] of game.wave.entries()) {
      const { y, scale } = lanes[lane]
      const swimmer = swimmers[index]
      if (!swimmer) continue
      swimmer.style.transform = `translate(${size.width + 60 - game.way}px, ${y - 200}px) scale(${scale})`
    }
    requestAnimationFrame(frame)
  }
  requestAnimationFrame(frame)
}

const starsFor = [1, 10, 20]

function tell(cards: Card[], caught: readonly number[], query: URLSearchParams): void {
  play([523, 659, 784, 1047], { seconds: 0.14 })
  const shown = [...new Set(caught)].slice(0, 16).flatMap(card => cards[card] ?? [])
  const stars = starsFor.map((least, index) => {
    const star = element(caught.length >= least ? 'star won' : 'star')
    star.style.animationDelay = `${0.3 * index}s`
    return star
  })
  show(
    'told',
    element('shore'),
    element('hero'),
    element('friend'),
    element(
      'result',
      {},
      element('at stars', {}, ...stars),
      element('figure', { text: `${caught.length}` }),
      element('caught', {}, ...shown.map(card => picture(card, 'small'))),
    ),
    element(
      'buttons',
      {},
      element('wide-button second', { text: '回家', tap: () => leave(caught.length) }),
      element('wide-button', { text: '再来一次', tap: () => ride(cards, query) }),
    ),
  )
}

/**
 * After this time the game begins without cards, and Moq waits, so that the child can leave: on a slow line, or where
 * it has no cards, which the app tells it.
 */
const timeoutMs = 1000

void opened.then(async query => {
  const waiting = setTimeout(() => begin([], query), timeoutMs)
  const cards = await gameCards()
  await drawn(cards.slice(0, cardsOnLine))
  clearTimeout(waiting)
  begin(cards, query)
})
