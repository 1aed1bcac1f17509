/** The picture of a star, by its part from 0, an empty one, to 1. */
export const starPicture = (score = 0) => (score >= 1 ? 'img_star1' : score > 0 ? 'img_star4' : 'img_star3')
