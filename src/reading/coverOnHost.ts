import { addressOnHost } from '@/core/startup/serverConfig'

/** The address of a book's, song's or film's cover; where it has none, that of a general picture. */
export const coverOnHost = (path: string): string => (path ? addressOnHost(path) : 'assets/x/images/figmas/img_boy.png')
