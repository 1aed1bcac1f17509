import { childsTheme, left, middle, right, roundButton, screen, titleBoard } from '../kit'
import { childPicture } from './parts/childPicture'
import { islandsButton } from './parts/islandsButton'
import { onTable, wordBoard } from './parts/wordBoard'

/** The home for learning words. */
export default screen('BeatsWordsStage', { background: childsTheme }, [
  ...wordBoard(
    onTable('frame_1171276281', 'clipboard', '单词表'),
    onTable('frame_1171278701', 'backpack', '单词包'),
    onTable('frame_1171278394', 'books', '专辑'),
    onTable('frame_1171276280', 'bar-chart', '学习记录'),
    onTable('frame_1171278725', 'video-game', '小游戏'),
    onTable('Frame 1171278392', 'trophy', '排行榜'),
    onTable('my_words', 'wrapped-gift', '我的单词'),
  ),
  // This leads to the child's own page.
  left(childPicture('frame_1171278386'), islandsButton()),
  middle(titleBoard('单词学习岛')),
  right(
    // These lead to the study notes and the settings.
    roundButton('notes', 1962, 92, { name: 'frame_1171278393' }),
    roundButton('gear', 2098, 92, { name: 'frame_1171278670' }),
  ),
])
