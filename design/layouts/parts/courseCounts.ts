import { row, text } from '../../kit'

const small = { style: '小号文字_粗', color: 'textSoft', hug: true } as const

/** All words and sentences that the child knows after a course. The code hides them where nobody has counted. */
export const courseCounts = (place: { x?: number; y?: number; width: number; along: 'middle' | 'end' }) =>
  row({ name: 'counts', height: 44, gap: 10, ...place }, [
    text('学完累计', { ...small, width: 160 }),
    text('600', { name: '600', ...small, width: 120 }),
    text('词', { ...small, width: 60 }),
    text('120', { name: '120', ...small, width: 120 }),
    text('句', { ...small, width: 60 }),
  ])
