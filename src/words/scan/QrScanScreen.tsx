/*
 * Draws the QR scanner of QrScanPage: the camera picture with a scan box inside the layout, and a
 * tap that reads a photo instead.
 */
import './scanner.css'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { CameraPreview } from '@/media/video/CameraPreview'
import { QrScanPage } from './QrScanPage'

export default screen(QrScanPage, ({ state }) => {
  const { camera } = state
  return (
    <LayoutScreen
      layout="qrScanner"
      fit="fitHeight"
      shown={{ missing: camera.missing }}
      nodes={{
        // While the camera is missing, the content of the scan box is left out, but the photo tap
        // still works.
        frame_1171275991: () => (
          <div className="scanner">
            <CameraPreview camera={camera} />
            <div className="scan-box">
              {!camera.missing && (
                <div>
                  <i />
                </div>
              )}
            </div>
          </div>
        ),
      }}
      taps={{ frame_1171276037: state.scanQrFromAlbum }}
    />
  )
})
