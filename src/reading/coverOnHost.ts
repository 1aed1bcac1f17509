import { addressOnHost } from '@/core/startup/serverConfig'

/** The cover of a book, a song or a film; without a picture of its own, it is a boy with his kite. */
export const coverOnHost = (path: string): string => (path ? addressOnHost(path) : 'assets/x/images/figmas/img_boy.png')
