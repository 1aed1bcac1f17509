import { disc, picture, place, stroke } from '../art'
import {
  backButton,
  box,
  canvas,
  drawn,
  frame,
  left,
  middle,
  overEdge,
  right,
  screen,
  standing,
  text,
  wide,
} from '../kit'

const moq = overEdge('moq', 222, canvas.height - 26, 520)

const corners = stroke(
  'M0 150V56Q0 0 56 0H150 M844 0H938Q994 0 994 56V150 M994 844V938Q994 994 938 994H844 M150 994H56Q0 994 0 938V844',
  '#18FFFF',
  22,
)

/** The scanner for codes. It finds a code in the camera's picture by itself, or in a picture from the album. */
export default screen('qrScanner', { fill: 'brown' }, [
  // What the camera sees.
  wide(frame({ name: 'frame_1171275991', width: canvas.width, height: canvas.height })),
  middle(
    drawn('img_scan_corners', { x: 596, y: 113, width: 1016, height: 1016 }, place(607, 124, corners)),
    frame({ name: 'missing', x: 664, y: 531, width: 880, height: 180 }, [
      box({ width: 880, height: 180, radius: 48, fill: 'paper' }),
      text('打不开相机，从相册里选图片吧', { x: 440, y: 90, width: 800, align: 'middle', style: '小标题_粗' }),
    ]),
  ),
  standing('start', canvas.height, moq.behind, moq.paws),
  right(
    // This opens a picture from the album.
    frame({ name: 'frame_1171276037', x: 1926, y: 498, width: 234, height: 290 }, [
      drawn(
        'img_scan_album',
        { x: 15, y: 0, width: 204, height: 204 },
        disc(117, 106, 92, '#D9B877') + disc(117, 94, 92, '#FCE5B8') + picture('framed-picture', 117, 94, 112),
      ),
      text('相册', { x: 117, y: 240, align: 'middle', style: '小标题_粗', color: 'label', shadow: 'brown' }),
    ]),
  ),
  left(backButton('comp_btn_back')),
])
