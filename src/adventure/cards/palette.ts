/** The colours behind the pictures of a row. All stages share the list, and each of them shuffles it. */
export const stagePastelPalette = ['#ffd4e4', '#bbdbff', '#fefdbc']
