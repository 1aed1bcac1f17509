import { colors, disc, picture, place, stroke } from '../art'
import { question } from './parts/question'

const rays = Array.from({ length: 20 }, (_, index) => {
  const length = 20 + 26 * Math.abs(Math.sin(index * 1.7))
  return place(0, 0, stroke(`M0 -146 V${-146 - length}`, colors.yellow, 14), { turn: index * 18 })
}).join('')

/** The app's plain question, for the permission to use the microphone. */
export default question({
  file: 'microphoneDialog',
  title: '提示',
  line: '请您授权我们的App使用麦克风',
  drawing: place(0, 0, rays + disc(0, 0, 126, '#FCE5B8') + picture('studio-microphone', 0, 0, 180), { scale: 0.74 }),
  refuse: '取消',
  accept: '确认',
})
