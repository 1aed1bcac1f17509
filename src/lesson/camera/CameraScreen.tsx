/*
 * Shows the camera's live picture with one of two sets of controls over it, depending on whether
 * the state holds a photo. Without one there are the paper's corners, advice and the shutter; with
 * one, the photo and the choice to retake or use it. The video stays mounted in both cases, so a
 * retake finds the stream still attached.
 */
import './camera.css'
import { useEffect, useRef } from 'react'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, TapScaleButton } from '@/layout'
import { PhotoCapture } from './PhotoCapture'

/** It can be used however the tablet is held. */
export default screen(PhotoCapture, ({ state }) => {
  const { photo, missing, view } = state
  const preview = useRef<HTMLVideoElement>(null)
  // A stream can't be given as an attribute in the markup, so it is set on the element whenever
  // `view` changes; null lets go of a closed one.
  useEffect(() => {
    if (preview.current) preview.current.srcObject = view ?? null
  }, [view])
  // Without a camera the shutter tries to open it again, as the advice says.
  const shoot = () => (missing ? state.open() : preview.current && state.takeAndStorePhoto(preview.current))
  return (
    <div className="camera">
      <video ref={preview} autoPlay muted playsInline />
      {photo ? (
        <>
          <img className="photo" src={photo.shown} alt="" />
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
            <LayoutScreen layout="cameraShutter" taps={{ shutter: shoot }} />
          </div>
        </>
      )}
      <TapScaleButton label="返回" className="back" onTap={() => state.leavePhotoPage()}>
        <img src="/assets/x/images/figmas/btn_back.png" alt="" />
      </TapScaleButton>
    </div>
  )
})
