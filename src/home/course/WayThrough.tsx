import './wayThrough.css'

const radius = 40
const round = 2 * Math.PI * radius

/**
 * The progress of a course: an arc that begins at the top, with the percentage in its middle. The percentage is no text
 * of the SVG: such texts are laid out again for each frame in which their card moves.
 */
export function WayThrough({ arc, percent }: { arc: number; percent: string }) {
  return (
    <div className="way-through" role="img" aria-label={percent}>
      <svg viewBox="0 0 96 96" aria-hidden>
        <circle cx="48" cy="48" r="48" />
        <circle className="arc" cx="48" cy="48" r={radius} strokeDasharray={`${arc * round} ${round}`} />
      </svg>
      {percent}
    </div>
  )
}
