/*
 * Draws one bar for each level, its height relative to the level with the most words, or a short
 * notice where there are no counts at all.
 */
import './difficulty.css'

const levels = ['A1', 'A2', 'B1', 'B2', 'C1', 'C2']

/** A chart with the number of a pack's words on each level. */
export function DifficultyLevelChart({ counts }: { counts: Readonly<Record<string, number>> | null | undefined }) {
  if (!counts) return <p className="difficulty-unknown">暂无难度数据</p>
  // The 1 prevents a division by zero. With A1: 5 and B1: 20, most is 20 and A1 gets 25%.
  const most = Math.max(1, ...levels.map(level => counts[level] ?? 0))
  return (
    <div className="difficulty">
      {levels.map(level => {
        const count = counts[level] ?? 0
        // A small count still gets a bar of 20px; a count of zero gets none.
        const height = count ? `max(20px, ${(100 * count) / most}%)` : 0
        return (
          <div key={level} role="img" aria-label={`${level}: ${count}`}>
            <i style={{ height }} />
            <b>{level}</b>
          </div>
        )
      })}
    </div>
  )
}
