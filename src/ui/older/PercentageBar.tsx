import './percentageBar.css'
import { textStyleForToken } from '@/layout'

/** `value` goes from 0 to 1. */
export function PercentageBar({ value }: { value: number }) {
  const percent = Math.round(value * 100)
  return (
    <div className="percentage-bar" role="progressbar" aria-valuenow={percent}>
      <span style={textStyleForToken('超小号文字_细', 'qswz&qipao')}>{percent}%</span>
      <div>
        <div style={{ width: `${percent}%` }} />
      </div>
    </div>
  )
}
