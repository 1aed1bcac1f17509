/** The medal of a rank, by the name that the server gives it, such as "Otter". */
export const medalName = (level: string): string => `image_${level.toLowerCase()}`
export const largeMedalPath = (level: string): string => `/assets/x/images/level_icon/${level.toLowerCase()}.png`

export const wonStarPath = '/assets/x/images/figmas/img_star_won.png'
