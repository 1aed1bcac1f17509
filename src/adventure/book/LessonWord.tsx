import type { LessonCard } from '@/core/resources/lessonDetail'
import { stripTildeSuffix } from '@/core/texts'
import { LayoutScreen } from '@/layout'

/** A word of the lesson, which is heard when it is tapped. */
export const LessonWord = ({ card, onTap }: { card: LessonCard; onTap: () => unknown }) => (
  <LayoutScreen
    layout="lessonWord"
    texts={{ word: stripTildeSuffix(card.name).trim() }}
    pictures={{ img_lesson_word: card.finalUrl ?? undefined }}
    taps={{ 'lessonWord~noAction': onTap }}
  />
)
