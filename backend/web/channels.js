// The messages between a page and the app. In the packaged app, the same objects come from the app itself.
let port
let news
const say = (channel, message = '') => port?.postMessage([channel, String(message)])
// The page reports "ready", so that the app shows it, or "lost", so that the app offers another try. The channels may
// come later than that.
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
// Games get every touch, wherever it is, with its place as parts of the page's width and height.
addEventListener(
  'pointerdown',
  ({ pointerId, clientX, clientY }) => {
    const [x, y] = [clientX / innerWidth, clientY / innerHeight]
    window.cc?.director.getScene().emit('fluttermessage', x, y)
    say('pointDown', `${pointerId}(${x}, ${y})`)
  },
  true,
)
