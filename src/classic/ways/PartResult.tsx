import { AccuracyRing } from '@/ui/results/AccuracyRing'

/** The ring around the star of a part. */
export const PartResult = ({ score }: { score: number }) => (
  <AccuracyRing percent={Math.round(100 * Math.min(1, score))} thickness={16} />
)
