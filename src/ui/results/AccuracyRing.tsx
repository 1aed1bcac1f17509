import { useMemo } from 'react'
import { cssColour, designColor, PaintedBox, RingProgressPainter } from '@/layout'

/** A ring that shows which part was right; the page puts the figure in its middle. */
export function AccuracyRing({ percent, thickness = 40 }: { percent: number; thickness?: number }) {
  const painter = useMemo(() => {
    const lime = designColor('13辅助色')
    return new RingProgressPainter({
      progress: percent / 100,
      strokeWidth: thickness,
      colours: lime ? [cssColour(lime)] : [],
      trackColours: ['#EBD7B4'],
    })
  }, [percent, thickness])
  return <PaintedBox painter={painter} />
}
