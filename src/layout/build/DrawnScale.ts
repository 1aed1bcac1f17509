import { createContext } from 'react'

/** How large a design pixel is on the screen, in CSS pixels: for whoever draws on a canvas among scaled views. */
export const DrawnScale = createContext(1)
