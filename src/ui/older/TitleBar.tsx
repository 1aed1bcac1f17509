import './titleBar.css'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { TapScaleButton } from '@/layout'
import { PathImage } from '../pictures/PathImage'

export const BackButton = ({ width }: { width: number }) => (
  <TapScaleButton label="返回" className="older-back" onTap={() => popCurrentPage()}>
    <PathImage path="assets/kiv/images/back.png" {...{ width }} />
  </TapScaleButton>
)

interface TitleBarProps {
  title: string
  height: number
  /** A button on the right, with what a screen reader says. */
  right?: { picture: string; label: string; onTap: () => void }
}

export function TitleBar({ title, height, right }: TitleBarProps) {
  return (
    <header className="title-bar" style={{ height }}>
      <BackButton width={120} />
      <h1>{title}</h1>
      {right && (
        <TapScaleButton label={right.label} className="right" onTap={right.onTap}>
          <PathImage path={right.picture} width={526} />
        </TapScaleButton>
      )}
    </header>
  )
}
