import './upright.css'
import type { ReactNode } from 'react'
import { DesignCanvas } from '../DesignCanvas'

/** Pages that are held upright are as wide as others are high; on a screen that lies down they stand in its middle. */
const pageWidth = 1242

interface UprightPageProps {
  place: 'shop' | 'meadow' | 'stage'
  /** It has another form for a screen that lies down, and takes all of it. */
  isWide?: boolean
  children: ReactNode
}

/** Its children stand one below the other; what has the class "rest" takes what is left of the height. */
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
