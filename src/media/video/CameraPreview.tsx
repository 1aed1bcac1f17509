import './cameraPreview.css'
import { useLayoutEffect, useRef } from 'react'

/** Shows the camera's picture, as large as its place. */
export function CameraPreview({ camera }: { camera: { element: HTMLVideoElement } }) {
  const element = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => element.current?.replaceChildren(camera.element), [camera])
  return <div ref={element} className="camera-preview" />
}
