import './cameraPreview.css'
import { useLayoutEffect, useRef } from 'react'

/** Shows the camera's picture, as large as its place. */
export function CameraPreview({ camera }: { camera: { element: HTMLVideoElement } }) {
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => place.current?.replaceChildren(camera.element), [camera])
  return <div ref={place} className="camera-preview" />
}
