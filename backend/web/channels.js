// What a page and the app say to each other. The packaged app brings the same objects itself.
let port
let news
const say = (channel, message = '') => port?.postMessage([channel, String(message)])
// The app shows the page once it is "ready", and offers another try where it is "lost". The channels may come later.
window.tellApp = told => {
  news = told
  say(news)
}
addEventListener('message', ({ data, ports }) => {
  port = ports[0]
  for (const channel of data) window[channel] ??= { postMessage: message => say(channel, message) }
  port.onmessage = ({ data: { set, call, given, event, payload } }) => {
    if (set) Object.assign(window, set)
    else if (event) cc.director.emit(event, payload)
    else window[call]?.(...given)
  }
  if (news) say(news)
})
// A game hears of every touch, wherever it is, as parts of the page's width and height.
addEventListener(
  'pointerdown',
  ({ pointerId, clientX, clientY }) => {
    const [x, y] = [clientX / innerWidth, clientY / innerHeight]
    window.cc?.director.getScene().emit('fluttermessage', x, y)
    say('pointDown', `${pointerId}(${x}, ${y})`)
  },
  true,
)
