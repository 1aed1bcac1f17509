import './wayThrough.css'

const radius = 40
const round = 2 * Math.PI * radius

/** How much of a course is done: an arc that begins at the top, and the figure in its middle. */
export function WayThrough({ arc, percent }: { arc: number; percent: string }) {
  return (
    <svg className="way-through" viewBox="0 0 96 96" role="img" aria-label={percent}>
      <circle cx="48" cy="48" r="48" />
      <circle className="arc" cx="48" cy="48" r={radius} strokeDasharray={`${arc * round} ${round}`} />
      <text x="48" y="48">
        {percent}
      </text>
    </svg>
  )
}
