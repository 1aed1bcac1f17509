import { useMemo } from 'react'
import { cssColour, designColor, PaintedBox, RingProgressPainter } from '@/layout'

const thickness = 40

/** How much was right; the figure stands in its middle. */
export function AccuracyRing({ percent }: { percent: number }) {
  const painter = useMemo(() => {
    const lime = designColor('13辅助色')
    return new RingProgressPainter({
      progress: percent / 100,
      strokeWidth: thickness,
      colours: lime ? [cssColour(lime)] : [],
      trackColours: ['#EBD7B4'],
    })
  }, [percent])
  return <PaintedBox painter={painter} />
}
