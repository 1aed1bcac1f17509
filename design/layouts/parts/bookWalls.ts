import { block, bookWall, canvasHeight, library } from '../../art'
import { backdrop } from '../../kit'

/** Books in the shade, so that only what stands before them speaks. */
export const bookWalls = backdrop(
  'bookWall',
  width => bookWall(width) + block({ x: 0, y: 0, width, height: canvasHeight }, '#4A2412', 0, 0.45),
)

/** The same with boards to stand on. */
export const shadedLibrary = backdrop('library', width => library(width, true))
