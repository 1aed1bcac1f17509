import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { judgementColour, judgementMark } from './listRules'
import type { WordEntry } from './listsApi'
import { WordsListStage } from './WordsListStage'

const gap = 24

/** The page with the words of one of the child's own packs. */
class WordSelfCheckPage extends WordsListStage {
  constructor({ userWordPackId, packTemplateId }: { userWordPackId: string; packTemplateId: string }) {
    super(Number(packTemplateId), Number(userWordPackId))
  }
}

const WordSelfCheckScreen = ({ state }: { state: WordSelfCheckPage }) => {
  const { lists, filter, toggleFilter, onQuickSelfCheck } = state
  const tile = usePartSize('wordCheckItem')
  const allJudged = !lists.unknown.length
  return (
    <LayoutScreen
      layout="wordList"
      fit="fitHeight"
      texts={{
        认识120: `认识${lists.recog.length}`,
        不认识35: `不认识${lists.no.length}`,
        未知47: `未知${lists.unknown.length}`,
      }}
      shown={{
        s1: filter === 'recog',
        s2: filter === 'own',
        s3: filter === 'no',
        s4: filter === 'unknown',
        frame_1171275663: !allJudged,
      }}
      nodes={{
        comp_content: ({ width }) => (
          <DrawnList
            key={filter}
            part="wordCheckItem"
            items={lists[filter]}
            row={entry => <CheckedWord entry={entry} />}
            columns={columnsIn(width - 2 * gap, tile, gap)}
            gap={gap}
            empty="这里还没有单词"
          />
        ),
      }}
      taps={{
        i1: () => toggleFilter('recog'),
        i2: () => toggleFilter('own'),
        i3: () => toggleFilter('no'),
        i4: () => toggleFilter('unknown'),
        frame_1171275663: onQuickSelfCheck,
        btn_back: () => popCurrentPage(),
      }}
    />
  )
}

function CheckedWord({ entry }: { entry: WordEntry }) {
  const colour = judgementColour(entry, 'paper')
  return (
    <LayoutScreen
      layout="wordCheckItem"
      texts={{ banana: entry.word }}
      shown={{ ...judgementMark(entry), judged: colour !== undefined }}
      fills={{ judged: colour }}
    />
  )
}

export default screen(WordSelfCheckPage, WordSelfCheckScreen)
