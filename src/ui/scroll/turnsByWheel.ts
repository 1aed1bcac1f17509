/** How far a wheel or a touchpad must move to turn a page, in pixels. */
const slack = 30
/** How long a touchpad must be still until a new movement begins, as it goes on by itself for a while. */
const stillMs = 150

/** Listens to a mouse wheel or a touchpad, and turns one page for each movement, however far it goes. */
export function turnsByWheel(turn: (step: 1 | -1) => void) {
  let way = 0
  let movedAt = Number.NEGATIVE_INFINITY
  return ({ deltaX, deltaY, timeStamp }: Pick<WheelEvent, 'deltaX' | 'deltaY' | 'timeStamp'>) => {
    const before = timeStamp - movedAt > stillMs ? 0 : way
    movedAt = timeStamp
    way = before + deltaX + deltaY
    if (Math.abs(before) < slack && Math.abs(way) >= slack) turn(way > 0 ? 1 : -1)
  }
}
