import { AccuracyRing } from '@/ui/results/AccuracyRing'

const betweenMs = 400

/** The ring around the star of a part. The rings close one after the other. */
export const StageProgressRing = ({ index, score }: { index: number; score: number }) => (
  <div className="part-result" style={{ animationDelay: `${index * betweenMs}ms` }}>
    <AccuracyRing percent={Math.round(100 * Math.min(1, score))} thickness={16} />
  </div>
)
