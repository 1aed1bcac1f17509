import { block, bookWall, canvasHeight, library } from '../../art'
import { backdrop } from '../../kit'

/** Shelves with books in the shade, so that only what is before them draws attention. */
export const bookWalls = backdrop(
  'bookWall',
  width => bookWall(width) + block({ x: 0, y: 0, width, height: canvasHeight }, '#4A2412', 0, 0.45),
)

/** Such shelves with a floor. */
export const shadedLibrary = backdrop('library', width => library(width, true))
