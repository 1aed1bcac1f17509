import type { ReactNode } from 'react'
import { notices } from '@/core/notices'

interface ImageButtonProps {
  label: ReactNode
  onTap: () => void
  selected?: boolean
}

/** The button of the test pages: a picture that stretches between its corners. */
export function ImageButton({ label, onTap, selected = false }: ImageButtonProps) {
  const tap = () => {
    notices.playSound('music/button.mp3')
    onTap()
  }
  const face = `url("/assets/x/images/${selected ? 'btn-border' : 'btn-org'}.png")`
  return (
    <button
      type="button"
      className="image-button"
      aria-pressed={selected}
      onClick={tap}
      style={{ borderImageSource: face }}
    >
      {label}
    </button>
  )
}
