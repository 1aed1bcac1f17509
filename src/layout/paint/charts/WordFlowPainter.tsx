import type { CSSProperties } from 'react'
import { chartColours } from './chartColours'

interface WordFlow {
  sentence: string
  style?: CSSProperties
  /** Where every line begins. */
  start?: number
  /** By the word's place in the sentence; the others are pale. */
  active: ReadonlySet<number>
  highlighted: ReadonlySet<number>
  onWordTap?: (word: string, index: number) => void
}

/** A sentence whose words have lives of their own, in as many lines as it needs. */
export function WordFlowPainter({ sentence, style, start = 0, active, highlighted, onWordTap }: WordFlow) {
  const words = sentence.split(' ').map((word, index) => ({ word, index }))
  return (
    <div
      style={{
        ...style,
        display: 'flex',
        flexWrap: 'wrap',
        alignContent: 'center',
        columnGap: 7,
        height: '100%',
        paddingLeft: start,
        boxSizing: 'border-box',
      }}
    >
      {words
        .filter(({ word }) => word !== '')
        .map(({ word, index }) => (
          <span
            key={index}
            onClick={() => onWordTap?.(word, index)}
            style={{
              borderRadius: 5,
              color: active.has(index) ? chartColours.brown : 'rgb(91 43 25 / 0.294)',
              background: highlighted.has(index) ? chartColours.orange : undefined,
            }}
          >
            {word}
          </span>
        ))}
    </div>
  )
}
