import './pictureChoice.css'
import type { CSSProperties } from 'react'
import { PathImage } from '../pictures/PathImage'

interface PictureChoiceProps<T> {
  path: string
  colour: string
  label: string
  value: T
  selected: boolean
  onChoose: (value: T) => void
}

/** A round picture with its name. */
export function PictureChoice<T>({ path, colour, label, value, selected, onChoose }: PictureChoiceProps<T>) {
  return (
    <button
      type="button"
      className="bare picture-choice"
      aria-pressed={selected}
      style={{ '--colour': colour } as CSSProperties}
      onClick={() => onChoose(value)}
    >
      <span>
        <PathImage path={path} fit="contain" />
      </span>
      {label}
    </button>
  )
}
