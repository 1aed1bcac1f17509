/** Everything on the stage is measured in design pixels, like the views above it: as high as this, as wide as the screen. */
export const designHeight = 1242
/** Until the stage is seen. */
export const usualWidth = 2208
