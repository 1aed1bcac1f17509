/**
 * From design pixels to those of the screen, for what is drawn on the screen itself, such as the stages of games. Views
 * in layouts are scaled as a whole and need none of this.
 */
interface Scaling {
  design: { width: number; height: number }
  /** Half a screen may be very low; things keep a readable height there. */
  mayBeSplit: boolean
}

const landscape = { width: 2208, height: 1242 }
const leastHeight = 700

let scaling: Scaling = { design: landscape, mayBeSplit: true }

/** For pages with a canvas of their own, such as upright ones of 750 x 1334. Gives the function that puts it back. */
export function initScreenScaling(design: Scaling['design'] = landscape): () => void {
  const before = scaling
  scaling = { design, mayBeSplit: false }
  return () => {
    scaling = before
  }
}

const screenSize = () => ({
  width: globalThis.innerWidth || landscape.width,
  height: globalThis.innerHeight || landscape.height,
})

export function scaleToScreenWidth(length: number): number {
  return (length * screenSize().width) / scaling.design.width
}

export function scaleByScreenHeight(length: number): number {
  const { height } = screenSize()
  return (length * (scaling.mayBeSplit ? Math.max(height, leastHeight) : height)) / scaling.design.height
}
