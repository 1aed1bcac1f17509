/** The share of a film or song that is loaded, from 0 to 1. */
export const loadedPart = ({ buffered, duration }: HTMLMediaElement): number =>
  buffered.length && duration > 0 ? Math.min(1, buffered.end(buffered.length - 1) / duration) : 0
