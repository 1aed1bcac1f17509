import { useState } from 'react'
import { notices } from '@/core/notices'
import { debugLog } from '@/platform/log'
import { textStyleForToken } from '../model/designTextStyles'
import { runTap } from './tapTarget'

interface ImageCheckBoxProps {
  initiallyChecked?: boolean
  onChange?: (checked: boolean) => unknown
  shape: 'rectangle' | 'circle'
  /** A design colour: there are pictures for brown and for light ones. */
  colorName: string
  label?: string
}

/** A check mark with its words; the whole of it can be tapped. */
export function ImageCheckBox({ initiallyChecked = false, onChange, shape, colorName, label }: ImageCheckBoxProps) {
  const [checked, setChecked] = useState(initiallyChecked)
  const picture = [
    'image_check',
    shape === 'rectangle' ? 'rect' : 'cycle',
    colorName.includes('brown') ? 'brown' : 'qswz',
    checked ? 'checked' : 'uncheck',
  ].join('_')
  const toggle = () => {
    debugLog('ssss')
    notices.playSound('music/tap/Click2.mp3')
    setChecked(!checked)
    runTap(() => onChange?.(!checked))
  }
  return (
    <label className="check-box">
      <input type="checkbox" checked={checked} onChange={toggle} />
      <span className="picture" style={{ backgroundImage: `url("/assets/x/images/figmas/${picture}.png")` }} />
      {label && <span style={textStyleForToken('小号文字', colorName)}>{label}</span>}
    </label>
  )
}
