import './upright.css'
import type { ReactNode } from 'react'
import { DesignCanvas } from '../DesignCanvas'

/** Pages that are held upright are as wide as others are high; on a screen that lies down they stand in its middle. */
const pageWidth = 1242

interface UprightPageProps {
  place: 'shop' | 'meadow' | 'stage'
  /** True where the page has a layout of its own for landscape, which takes the whole screen. */
  isWide?: boolean
  children: ReactNode
}

/** A page whose children are one below the other; the one with the class "rest" takes the remaining height. */
export const UprightPage = ({ place, isWide, children }: UprightPageProps) => (
  <DesignCanvas leastWidth={pageWidth} className={`upright ${place}`}>
    {place === 'shop' && (
      <img className="awning" src="/assets/x/images/figmas/img_awning.png" alt="" width="2760" height="186" />
    )}
    <div className="upright-page" style={{ width: isWide ? '100%' : pageWidth }}>
      {children}
    </div>
  </DesignCanvas>
)
