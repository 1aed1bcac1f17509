import { SkeletonPlayer } from './SkeletonPlayer'

/** The figures that several screens show: their files, skins and first animations. The caller disposes of them. */

/** Moq on the older screens. */
export const mapMascot = () => new SkeletonPlayer('assets/kiv/spine/moq/moq', { skin: ['moq'], animation: 'stand' })

/** Moq, who leads a guest through the older screens. */
export const guestMascot = () => new SkeletonPlayer('assets/kiv/spine/moq', { skin: ['moq'] })

/**
 * Moq, who explains things on the newer screens. He fits his view by `boundsOf="teaching/stand"`, the paper for words
 * included.
 */
export const guideMascot = (skins: readonly string[] = ['moq']) =>
  new SkeletonPlayer('assets/x/spine/moq_2/moq_2', { skin: skins, animation: 'teaching/stand' })

/** The rhythm partner who calls for a review. Fits its view by `boundsOf="review/review"`. */
export const reviewPartner = (partner: string | undefined) =>
  new SkeletonPlayer('assets/x/spine/fox/fox', { skin: partner ? [partner] : [] })

/** The chosen rhythm partner in the gem store. */
export const storePartner = (partner: string) =>
  new SkeletonPlayer('assets/x/spine/varn_2/varn', { skin: partner, animation: 'idle1' })

/** The reward that comes together piece by piece, at `scale={0.9}`. */
export const rewardPuzzle = (role: string, pieces: number) =>
  new SkeletonPlayer('assets/x/spine/puzzle/puzzle', { skin: role ? [role] : [], animation: `step${pieces}/stand` })

/** The same reward while its newest piece is shown and then fits in. */
export const nextPuzzlePiece = (role: string, pieces: number) =>
  new SkeletonPlayer('assets/x/spine/puzzle/puzzle', {
    skin: [role],
    animation: [`step${pieces}/comes`, `step${pieces}/stand`],
  })
