/** Opens the camera; where there are two, the one that looks at what lies before the child. */
export function openCamera(): Promise<MediaStream> {
  // The size is enough to read handwriting, and quickly sent.
  return navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1600 }, height: { ideal: 1200 } },
  })
}

export function closeCamera(stream: MediaStream | undefined): void {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

/** Takes a picture of what the camera sees now. */
export function takePicture(preview: HTMLVideoElement): Promise<Blob> {
  const { videoWidth: width, videoHeight: height } = preview
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')
  if (!width || !context) throw new Error('the camera shows nothing yet')
  context.drawImage(preview, 0, 0)
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.95 })
}
