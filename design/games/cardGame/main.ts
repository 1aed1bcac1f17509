import { appear, type Card, drawn, element, fitStage, gameCards, leave, opened, picture, play, say } from '../host'
import { Memory, type Place } from './Memory'

const [stage] = document.getElementsByTagName('main')
fitStage(stage as HTMLElement)

/** How long all cards are open at the beginning of a round. */
const peekMs = 2600
/** How long two cards stay open that don't belong together. */
const missedMs = 1300
const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

function begin(cards: readonly Card[]): void {
  const game = new Memory(cards.length)
  const moq = element('hero')
  const count = element('count', { text: '0' })
  const table = element('table')
  let leaves: HTMLElement[] = []
  /** False while cards are turning, so that no other one can be turned. */
  let rests = true

  stage?.replaceChildren(
    element('room'),
    moq,
    table,
    element('board name', { text: '卡片游戏' }),
    element('sign back', { tap: () => leave(game.found.length) }),
    count,
  )

  const react = (mood: 'glad' | 'shake') => {
    moq.classList.add(mood)
    setTimeout(() => moq.classList.remove(mood), 900)
  }
  const show = () => {
    for (const [at, { state }] of game.table.entries()) {
      leaves[at]?.classList.toggle('open', state !== 'hidden')
      leaves[at]?.classList.toggle('found', state === 'found')
    }
  }

  function face({ card, shows }: Place): HTMLElement {
    const shown = cards[card]
    if (!shown) return element('')
    if (shows === 'picture') return picture(shown, 'drawn')
    const word = element('word', { text: shown.name })
    word.style.setProperty('--letters', `${Math.max(...shown.name.split(' ').map(part => part.length))}`)
    return word
  }

  async function deal(): Promise<void> {
    rests = true
    leaves = game.table.map((place, at) => {
      const leaf = element(
        'leaf',
        { tap: () => void turn(at) },
        element('side covered'),
        element('side card', {}, face(place)),
      )
      leaf.style.animationDelay = `${at * 60}ms`
      return leaf
    })
    table.className = `table of-${game.table.length}`
    table.replaceChildren(...leaves)
    await wait(600)
    for (const leaf of leaves) leaf.classList.add('open')
    await wait(peekMs)
    show()
    rests = false
  }

  async function turn(at: number): Promise<void> {
    const turned = rests ? undefined : game.turn(at)
    const card = cards[game.table[at]?.card ?? -1]
    if (!turned || !card) return
    show()
    void say(card)
    if (turned === 'first') return
    rests = true
    if (turned === 'missed') {
      await wait(missedMs)
      game.cover()
      show()
    } else {
      play([660, 880, 1320])
      react('glad')
      count.textContent = `${game.found.length}`
      await wait(400)
    }
    rests = false
    if (!game.isRoundOver) return
    rests = true
    await wait(1000)
    if (game.goOn()) await deal()
    else tell()
  }

  function tell(): void {
    play([523, 659, 784, 1047], { seconds: 0.14 })
    moq.classList.add('glad')
    const stars = [1, 2, 3].map(nth => element(nth <= game.stars ? 'star won' : 'star'))
    const found = [...new Set(game.found)].flatMap(card => cards[card] ?? [])
    table.className = 'result'
    table.replaceChildren(
      element('stars', {}, ...stars),
      element('figure', { text: `${game.found.length}` }),
      element('all', {}, ...found.map(card => picture(card, 'small'))),
      element(
        'buttons',
        {},
        element('wide-button second', { text: '回家', tap: () => leave(game.found.length) }),
        element('wide-button', { text: '再来一次', tap: () => begin(cards) }),
      ),
    )
  }

  void deal()
}

/** How many cards are on the table in the first round. */
const firstCards = 3

void opened.then(async () => {
  const cards = await gameCards()
  await drawn(cards.slice(0, firstCards))
  begin(cards)
  appear()
})
