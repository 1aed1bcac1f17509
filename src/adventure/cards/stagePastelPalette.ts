/** The colours behind the pictures of a row. All stages share this list, and shuffle it for each page. */
export const stagePastelPalette = ['#ffd4e4', '#bbdbff', '#fefdbc']
