import { percentOf } from '@/core/texts'
import { DifficultyLevelChart } from '../wordsHome/DifficultyLevelChart'
import type { OwnPack, PackHome } from './mineApi'

/** The texts and pictures on the board of a pack, for all pages that show one. */
export const packBoard = (pack: OwnPack | PackHome) => ({
  texts: {
    '小学必背词汇-级别1': pack.title,
    des: pack.description,
    '1000': pack.wordCount,
    percent: percentOf(pack.progress),
    teacher_name: pack.name,
  },
  progress: { rectangle_57451: pack.progress },
  pictures: { img_boy: pack.coverImageUrl ?? undefined, img_giver: pack.headImageUrl || 'img_avatar_mr' },
  shown: { share: !!pack.reportShareId, giver: pack.name !== '' },
  nodes: { comp_difficulty_info: () => <DifficultyLevelChart counts={pack.difficultyLevels} /> },
})
