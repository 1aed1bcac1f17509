import { LayoutScreen } from '@/layout'
import { judgementColour, judgementMark } from './listRules'
import type { WordEntry } from './listsApi'

export const WordTile = ({ entry }: { entry: WordEntry }) => (
  <LayoutScreen
    layout="compWordsListItem"
    texts={{ banana: entry.word }}
    shown={judgementMark(entry)}
    fills={{ judged: judgementColour(entry, 'tag') }}
  />
)
