import { colors, disc, picture } from '../art'
import { box, button, component, drawn, overEdge, roundButton, text } from '../kit'

/** The parts over the camera's picture. The code puts them where they belong, depending on how the tablet is held. */

const shutterSize = { width: 280, height: 280 } as const
export const cameraShutter = component('cameraShutter', shutterSize, [
  drawn(
    'img_shutter_ring',
    { x: 0, y: 0, ...shutterSize },
    disc(140, 140, 136, colors.label) + disc(140, 140, 120, '#938173'),
  ),
  roundButton('camera', 140, 136, { name: 'shutter', size: 208, kind: 'main' }),
])

export const cameraAdvice = component('cameraAdvice', { width: 776, height: 108 }, [
  box({ width: 776, height: 108, radius: 54, fill: '#774019' }),
  box({ x: 50, y: 9, width: 676, height: 7, radius: 4, fill: '#94562A' }),
  drawn('img_camera_advice', { x: 36, y: 22, width: 64, height: 64 }, picture('mobile-phone', 68, 54, 64)),
  text('请保持手机平行拍摄，请勿倾斜。', {
    name: 'advice',
    x: 122,
    y: 54,
    width: 620,
    style: '中号文字',
    color: 'label',
  }),
])

export const cameraChoice = component('cameraChoice', { width: 1026, height: 124 }, [
  button('重拍', { name: 'again', width: 420, kind: 'second' }),
  button('使用图片', { name: 'use', x: 468, width: 556 }),
])

const moq = overEdge('moq', 270, 400, 540)
export const cameraMoq = component('cameraMoq', { width: 540, height: 420 }, [moq.behind, moq.paws])
