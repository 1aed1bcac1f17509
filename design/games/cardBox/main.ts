import { appear, type Card, cardsInBox, drawn, element, fitStage, leave, opened, picture, play, say } from '../host'

const [stage] = document.getElementsByTagName('main')
fitStage(stage as HTMLElement)

const tints = ['#fbe3d2', '#fbefc8', '#fbe0d0', '#e6f1cf', '#f6e6cc', '#d9edf2', '#ece2f2']
const mostCards = 200
const cardsInSight = 12

/** Shows the child's own cards: one can be looked at, heard and turned, the others are in their box. */
function open(cards: Card[]): void {
  const hero = element('hero')
  const large = element('large')
  const small: Element[] = cards.map((_card, index) => element('card small', { tap: () => take(index) }))
  const row = element('row', {}, ...small)
  // Only pictures near the screen are loaded: two hundred at once would hold up a voice.
  const near = new IntersectionObserver(
    places => {
      for (const { isIntersecting, target } of places) {
        const card = isIntersecting && cards[small.indexOf(target)]
        if (!card) continue
        near.unobserve(target)
        target.append(picture(card, 'seen'))
      }
    },
    { root: row, rootMargin: '0px 100%' },
  )
  for (const each of small) near.observe(each)
  let taken = 0

  function take(index: number): void {
    taken = index
    const card = cards[index]
    if (!card) return
    for (const [cardIndex, each] of small.entries()) each.classList.toggle('chosen', cardIndex === index)
    large.className = 'large'
    large.style.setProperty('--tint', tints[index % tints.length] ?? '')
    large.replaceChildren(
      element(
        'leaf',
        {},
        element('card front', {}, picture(card, 'big'), element('word', { text: card.name })),
        element(
          'card other',
          {},
          element(
            'back-side',
            {},
            element('word', { text: card.name }),
            element('meaning', { text: card.nameZh ?? '' }),
            picture(card, 'middling'),
          ),
        ),
      ),
    )
    void large.offsetWidth
    large.classList.add('comes')
    hear()
  }

  function hear(): void {
    const card = cards[taken]
    if (card) void say(card)
    hero.classList.add('glad')
    setTimeout(() => hero.classList.remove('glad'), 900)
  }

  function turn(): void {
    play([520], { kind: 'sine', volume: 0.05 })
    large.classList.remove('comes')
    large.classList.toggle('turned')
  }

  stage?.replaceChildren(
    element('room'),
    hero,
    large,
    row,
    element('box'),
    element('board name', { text: '卡片盒' }),
    element('over', { tap: turn }),
    element('hear', { tap: hear }),
    element('sign back', { tap: () => leave(0) }),
  )
  large.onclick = turn
  take(0)
}

void opened.then(async () => {
  const cards = await cardsInBox(mostCards)
  await drawn(cards.slice(0, cardsInSight))
  open(cards)
  appear()
})
