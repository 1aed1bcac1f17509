import { LayoutScreen } from '@/layout'
import { judgementColour } from './listRules'
import type { WordEntry } from './listsApi'

export const WordTile = ({ entry }: { entry: WordEntry }) => (
  <LayoutScreen
    layout="compWordsListItem"
    texts={{ banana: entry.word }}
    fills={{ judged: judgementColour(entry, 'tag') }}
  />
)
