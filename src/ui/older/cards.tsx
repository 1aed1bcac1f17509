import './cards.css'
import { textStyleForToken } from '@/layout'
import { VectorAnimationView } from '@/media/animation'
import { PathImage } from '../pictures/PathImage'

interface BookCoverCardProps {
  cover: string
  title: string
  /** 0 for a new book, up to 100 while it is read, 200 when it is done. */
  progress: number
}

export function BookCoverCard({ cover, title, progress }: BookCoverCardProps) {
  return (
    <div className="book-cover-card">
      <div className="cover">
        <PathImage className="cover-picture" path={cover} fit="contain" />
        <ReadingBadge progress={progress} />
      </div>
      <p style={textStyleForToken('中标题_粗', 'text/brown')}>{title}</p>
    </div>
  )
}

function ReadingBadge({ progress }: { progress: number }) {
  if (progress === 0) return <PathImage className="new-badge" path="assets/kiv/images/new.png" />
  if (progress === 200) return <PathImage className="done-badge" path="assets/kiv/images/complete.png" />
  return <span className="done-badge reading-badge">{Math.min(99, Math.round(progress))}%</span>
}

/** A lesson that hasn't been seen yet. */
export const LessonCard = () => (
  <div className="lesson-card">
    <PathImage className="lesson-picture" path="assets/kiv/images/63.png" fit="cover" />
    <PathImage className="play-sign" path="assets/kiv/images/play.png" />
    <PathImage className="new-badge" path="assets/kiv/images/new.png" />
  </div>
)

/** Waits for a lesson to be done. */
export const LessonStar = ({ done, paused }: { done: boolean; paused?: boolean }) =>
  done ? null : <VectorAnimationView file="assets/kiv/flr/star_lesson.flr" animation="star" loop {...{ paused }} />
