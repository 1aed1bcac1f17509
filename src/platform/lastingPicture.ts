/**
 * Options for a canvas that is drawn once and shown for long. A tablet that runs out of memory may clear the graphics
 * chip, where other canvases have their pictures.
 */
export const lastingPicture = { willReadFrequently: true }
