import { debugLog } from '@/platform/log'
import './saidWords.css'
import { observer } from 'mobx-react-lite'
import { TapScaleButton } from '@/layout'
import type { PickedWords } from '@/words'
import type { LessonStage } from '../stage'
import { letterSize } from './letterSize'

/** The lines of a paused lesson, made of words to tap. Each line lies below its speaker. */
export const TappableBubbleText = observer(({ words, stage }: { words: PickedWords; stage: LessonStage }) => {
  const { lines } = words
  const text = lines.map(({ parts }) => parts.map(part => part.text).join(' ')).join(' ')
  return (
    <section
      className="said-words"
      data-above={stage.hasLowFace}
      style={{ fontSize: letterSize([text], [60, 52, 44]) }}
    >
      {lines.map(({ parts, speaker }, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: nothing moves while the lesson pauses
        <div key={line} className="said-line">
          <i className="beside" style={{ flexGrow: speaker }} />
          <div className="words">
            {parts.map(({ text, word }, index) =>
              word ? (
                <TapScaleButton
                  // biome-ignore lint/suspicious/noArrayIndexKey: a word may stand there twice
                  key={index}
                  className={words.isPicked(word) ? 'word picked' : 'word'}
                  onTap={() => {
                    debugLog(`点击了单词: ${text} ${index}`)
                    words.toggle(word)
                  }}
                >
                  {text}
                </TapScaleButton>
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: a word may stand there twice
                <span key={index} className="other">
                  {text}
                </span>
              ),
            )}
          </div>
          <i className="beside" style={{ flexGrow: 1 - speaker }} />
        </div>
      ))}
    </section>
  )
})
