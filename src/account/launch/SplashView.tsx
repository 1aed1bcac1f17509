import './launch.css'
import { useEffect } from 'react'
import { notices } from '@/core/notices'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { AnimatedImageView } from '@/media/animation'
import { sunrise } from './sunrise'

const playJingle = () => notices.playSound('assets/x/music/logo.mp3')
const goOn = () => void pushRouteByName('/one_key_login')

/** The animation at the start of the app: Moq comes out of the river with his name. */
export default function SplashView() {
  useEffect(playJingle, [])
  return (
    <div className="launch">
      <img className="behind" src={sunrise()} alt="" />
      <AnimatedImageView path="assets/x/video/logo.webp" loops={1} onFinished={goOn} />
    </div>
  )
}
