import qrcode from 'qrcode-generator'
import type { Svg } from '../../design/art'

/** A QR code with a text, and with the white edge that codes need. */
export function qrCode(text: string, width: number): Svg {
  const code = qrcode(0, 'M')
  code.addData(text)
  code.make()
  const size = code.getModuleCount()
  const dark = Array.from({ length: size * size }, (_, at) => [at % size, Math.floor(at / size)] as const)
    .filter(([x, y]) => code.isDark(y, x))
    .map(([x, y]) => `M${x + 2} ${y + 2}h1v1h-1z`)
  const scale = width / (size + 4)
  return `<path fill="#fff" d="M0 0H${width}V${width}H0z"/><path transform="scale(${scale})" d="${dark.join('')}"/>`
}
