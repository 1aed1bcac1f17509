import { addressOnHost } from '@/core/startup/serverConfig'

/** Of a book, a song or a film; what has no picture of its own has a boy with his kite. */
export const coverOnHost = (path: string): string => (path ? addressOnHost(path) : 'assets/x/images/figmas/img_boy.png')
