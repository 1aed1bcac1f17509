import './launch.css'
import { assetUrl } from '@/core/resources/ResourceCache'
import { sunrise } from './splash'

/** Moq holds his name while the app gets ready: where the animated logo ends. */
export function LaunchPicture() {
  return (
    <div className="launch">
      <img className="behind" src={sunrise()} alt="" />
      <img src={assetUrl('assets/x/images/splash/moq.webp')} alt="Moq" />
      <img className="dots" src={assetUrl('assets/x/images/text_loading.webp')} alt="" />
    </div>
  )
}
