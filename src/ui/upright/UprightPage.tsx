import './upright.css'
import type { ReactNode } from 'react'
import { DesignCanvas } from '../DesignCanvas'

/** Pages that are held upright are as wide as others are high; on a screen that lies down they stand in its middle. */
const pageWidth = 1242

/** Its children stand one below the other; what has the class "rest" takes what is left of the height. */
export const UprightPage = ({ place, children }: { place: 'shop' | 'meadow' | 'stage'; children: ReactNode }) => (
  <DesignCanvas leastWidth={pageWidth} className={`upright ${place}`}>
    {place === 'shop' && (
      <img className="awning" src="/assets/x/images/figmas/img_awning.png" alt="" width="2760" height="186" />
    )}
    <div className="upright-page" style={{ width: pageWidth }}>
      {children}
    </div>
  </DesignCanvas>
)
