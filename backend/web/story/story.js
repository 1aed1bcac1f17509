import { element, picture, showOnEasel } from '../page.js'

// The child gets five of its cards, one after the other: it says what it sees, and the app listens.
const rounds = 5
const heard = new Map()
const director = {
  on: (event, hear) => heard.set(event, hear),
  emit: (event, payload) => heard.get(event)?.(payload),
  getScene: () => director,
}
window.cc = { director }
const ask = (channel, message, event) =>
  new Promise(answer => {
    director.on(event, payload => answer(JSON.parse(payload)))
    window[channel].postMessage(JSON.stringify(message))
  })
const starsFor = score => (score >= 9 ? 3 : score >= 6 ? 2 : 1)
const leave = () => window.exit?.postMessage('')

async function say(own) {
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

async function play() {
  const cards = await ask('getQyvKivGameCard', {}, 'qyvKivGameCard')
  let sum = 0
  const chosen = cards.slice(0, rounds)
  for (const card of chosen) sum += await say(card)
  window.resultCallBack.postMessage(JSON.stringify({ score: sum / chosen.length }))
  leave()
}
// The first message brings the channels to the app.
addEventListener('message', () => void play(), { once: true })
