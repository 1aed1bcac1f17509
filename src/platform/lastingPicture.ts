/**
 * For a canvas that is drawn once and shown for long. A tablet that runs out of memory takes back whatever lies on its
 * graphics chip, where other canvases have their pictures: letters and words would be gone.
 */
export const lastingPicture = { willReadFrequently: true }
