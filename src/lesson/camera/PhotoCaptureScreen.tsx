/*
 * Draws the camera page from its state: the preview lies at the bottom, and over it either the
 * photo just taken, with the choice to retake or use it, or the paper's corners, advice and
 * shutter. Using the photo closes the page with its path, while the back button closes it with
 * none.
 */
import './camera.css'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, TapScaleButton } from '@/layout'
import { CameraPreview } from '@/media/video/CameraPreview'
import { PhotoCapturePage } from './PhotoCapturePage'

/** The camera page. The camera can be used however the tablet is held. */
export default screen(PhotoCapturePage, ({ state }) => {
  const { photo, camera } = state
  // `missing` changes three things at once: the mark on the paper, the advice, and what the
  // shutter does, which is to open the camera again instead of taking a photo.
  const { missing } = camera
  return (
    <div className="camera">
      <CameraPreview camera={camera} />
      {photo ? (
        <>
          <img className="photo" src={photo.address} alt="" />
          <div className="choice">
            <LayoutScreen
              layout="cameraChoice"
              taps={{ again: state.retake, use: () => state.leavePhotoPage(photo.path) }}
            />
          </div>
        </>
      ) : (
        <>
          <div className="paper" data-missing={missing}>
            {['left top', 'right top', 'left foot', 'right foot'].map(corner => (
              <i key={corner} className={corner} />
            ))}
          </div>
          <div className="moq">
            <LayoutScreen layout="cameraMoq" />
          </div>
          <div className="advice">
            <LayoutScreen
              layout="cameraAdvice"
              texts={{ advice: missing ? '打不开相机，按一下再试试。' : undefined }}
            />
          </div>
          <div className="shutter">
            <LayoutScreen layout="cameraShutter" taps={{ shutter: missing ? camera.open : state.takeAndStorePhoto }} />
          </div>
        </>
      )}
      <TapScaleButton label="返回" className="back" onTap={() => state.leavePhotoPage()}>
        <img src="/assets/x/images/figmas/btn_back.png" alt="" />
      </TapScaleButton>
    </div>
  )
})
