import type { LessonCard } from '@/core/resources/lessonDetail'
import { stripTildeSuffix } from '@/core/texts'
import { LayoutScreen } from '@/layout'

/** A word to tap and hear. */
export const LessonWord = ({ card, onTap }: { card: LessonCard; onTap: () => unknown }) => (
  <LayoutScreen
    layout="lessonWord"
    texts={{ word: stripTildeSuffix(card.name).trim() }}
    pictures={{ img_lesson_word: card.finalUrl ?? undefined }}
    taps={{ 'lessonWord~noAction': onTap }}
  />
)
