import './lessonCover.css'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { TapScaleButton } from '@/layout'
import { PathImage } from '../pictures/PathImage'

/** The cover of a lesson with a text, and the back button. */
export const LessonCoverView = () => (
  <div className="lesson-cover">
    <TapScaleButton label="返回" onTap={() => popCurrentPage()}>
      <PathImage path="assets/x/images/figmas/btn_back.png" width={150} />
    </TapScaleButton>
    <figure>
      <PathImage path="assets/kiv/images/L1.png" width={668} />
      <figcaption>
        LESSON
        <strong>3</strong>
      </figcaption>
    </figure>
    <p>Youth is not a time of life; it is a state of mind. It is not a matter of rosy cheeks...</p>
  </div>
)

interface TwoLineTitleProps {
  title: string
  subtitle: string
  color: string
}

export const TwoLineTitle = ({ title, subtitle, color }: TwoLineTitleProps) => (
  <div className="two-line-title" style={{ color }}>
    <strong>{title}</strong>
    <span>{subtitle}</span>
  </div>
)
