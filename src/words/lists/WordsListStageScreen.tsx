import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { WordsListStage } from './WordsListStage'
import { WordTile } from './WordTile'

const gap = 28

const WordsListStageScreen = ({ state }: { state: WordsListStage }) => {
  const { lists, filter, selectFilter, onQuickSelfCheck } = state
  const tile = usePartSize('compWordsListItem')
  return (
    <LayoutScreen
      layout="WordsListStage"
      fit="fitHeight"
      texts={{
        全部256: `全部${lists.all.length}`,
        认识999: `认识${lists.recog.length}`,
        不认识999: `不认识${lists.no.length}`,
        未知999: `未知${lists.unknown.length}`,
      }}
      shown={{
        i1_chosen: filter === 'all',
        i2_chosen: filter === 'recog',
        i3_chosen: filter === 'no',
        i4_chosen: filter === 'unknown',
      }}
      nodes={{
        frame_1171278709: ({ width }) => (
          <DrawnList
            key={filter}
            part="compWordsListItem"
            items={lists[filter]}
            row={entry => <WordTile entry={entry} />}
            columns={columnsIn(width - 2 * 70, tile, gap)}
            gap={gap}
            empty="这里还没有单词"
          />
        ),
      }}
      taps={{
        i1: () => selectFilter('all'),
        i2: () => selectFilter('recog'),
        i3: () => selectFilter('no'),
        i4: () => selectFilter('unknown'),
        frame_1171278393: onQuickSelfCheck,
        btn_back: () => popCurrentPage(),
      }}
    />
  )
}

export default screen(WordsListStage, WordsListStageScreen)
