import { channel, type Director } from '../channels.js'
import { element, picture, showOnEasel } from '../page.js'

interface Card {
  name: string
  imageUri: string
}

/** What the app answers, by the event with which it does. */
interface Answers {
  asrEnd: { score: string; err_info: string }
  qyvKivGameCard: Card[]
}

// The child gets five of its cards, one after the other: it says what it sees, and the app listens.
const rounds = 5
const listeners = new Map<string, (payload: string) => void>()
const director: Director = {
  on: (event, hear) => listeners.set(event, hear),
  emit: (event, payload) => listeners.get(event)?.(`${payload}`),
  getScene: () => director,
}
window.cc = { director }

const ask = <Event extends keyof Answers>(name: string, message: object, event: Event): Promise<Answers[Event]> =>
  new Promise(answer => {
    director.on(event, payload => answer(JSON.parse(payload)))
    channel(name)?.postMessage(JSON.stringify(message))
  })

function starsFor(score: number): number {
  if (score >= 9) return 3
  return score >= 6 ? 2 : 1
}

const leave = () => channel('exit')?.postMessage('')

async function say(own: Card): Promise<number> {
  const { name, imageUri } = own
  const drawing = await picture(`/resources/${imageUri}`).catch(() => '')
  const card = element('said-card')
  card.append(drawing, element('word', name))
  const won = element('won')
  const microphone = element('microphone', '', () => {})
  await showOnEasel(['microphone'], card, won, microphone, element('back', '', leave))
  await new Promise(tapped => {
    microphone.onclick = tapped
  })
  microphone.classList.add('hears')
  const { score, err_info } = await ask('voiceAsr', { text: name, timeout: 10 }, 'asrEnd')
  // After a call, or when the screen was locked, the child says the word again.
  if (err_info === 'interrupted') return say(own)
  microphone.remove()
  won.textContent = '★'.repeat(starsFor(Number(score)))
  await new Promise(seen => setTimeout(seen, 1600))
  return Number(score)
}

async function play(): Promise<void> {
  const cards = await ask('getQyvKivGameCard', {}, 'qyvKivGameCard')
  let sum = 0
  const chosen = cards.slice(0, rounds)
  for (const card of chosen) sum += await say(card)
  channel('resultCallBack')?.postMessage(JSON.stringify({ score: sum / chosen.length }))
  leave()
}

// The first message brings the channels to the app.
addEventListener('message', () => void play(), { once: true })
