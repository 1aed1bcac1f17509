import qrcode from 'qrcode-generator'
import { useMemo } from 'react'

/** The white edge that a QR code needs, in modules. */
const quiet = 2

/** A text as a QR code for another phone's camera. */
export function QrCode({ content }: { content: string }) {
  const { size, modules } = useMemo(() => {
    const code = qrcode(0, 'M')
    // Each byte is given as a character of its own, as the generator would cut Chinese ones.
    code.addData(String.fromCharCode(...new TextEncoder().encode(content)), 'Byte')
    code.make()
    const count = code.getModuleCount()
    const rows = Array.from({ length: count }, (_, y) =>
      Array.from({ length: count }, (_, x) => (code.isDark(y, x) ? `M${x} ${y}h1v1h-1z` : '')).join(''),
    )
    return { size: count, modules: rows.join('') }
  }, [content])
  const whole = size + 2 * quiet
  return (
    <svg
      viewBox={`${-quiet} ${-quiet} ${whole} ${whole}`}
      width="100%"
      height="100%"
      role="img"
      aria-label="二维码"
      shapeRendering="crispEdges"
    >
      <rect x={-quiet} y={-quiet} width={whole} height={whole} fill="#fff" />
      <path d={modules} fill="#3b1f12" />
    </svg>
  )
}
