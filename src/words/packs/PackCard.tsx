import { percentOf } from '@/core/texts'
import { LayoutScreen } from '@/layout'

interface PackCardProps {
  pack: {
    title: string
    wordCount: number
    coverImageUrl?: string | null | undefined
    /** The name of the friend who gave the pack to the child. */
    name?: string
    headImageUrl?: string | null | undefined
  }
  /** How much of the pack is learnt, from 0 to 1. */
  learnt: number
  isChosen: boolean
  isOpen: boolean
  tap: () => void
}

/** A word pack on a shelf. */
export const PackCard = ({ pack, learnt, isChosen, isOpen, tap }: PackCardProps) => (
  <LayoutScreen
    layout="compWordsItem"
    texts={{
      title: pack.title,
      '200词': `${pack.wordCount}词`,
      percent: percentOf(learnt),
      teacher_name: pack.name,
    }}
    pictures={{ img_boy: pack.coverImageUrl ?? undefined, img_giver: pack.headImageUrl || 'img_avatar_mr' }}
    progress={{ rectangle_57451: learnt }}
    shown={{ chosen: isChosen, done: learnt === 1, locked: !isOpen, giver: Boolean(pack.name) }}
    taps={{ compWordsItem: tap }}
  />
)
