import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ShelfList } from '@/ui/scroll/ShelfList'
import { PackCard } from './PackCard'
import { type AlbumPack, isOpen } from './packsApi'
import { WordPackStage } from './WordPackStage'

const WordPackStageScreen = ({ state }: { state: WordPackStage }) => (
  <LayoutScreen
    layout="wordsPackStage"
    fit="fitHeight"
    texts={{ 小学必背单词1000词: state.packs[0]?.albumTitle ?? '单词包' }}
    nodes={{
      frame_1171278699: ({ width }) => (
        <ShelfList
          width={width}
          part="compWordsItem"
          items={state.packs}
          row={pack => <ShelfPack state={state} pack={pack} />}
          empty="这个专辑里还没有单词包"
        />
      ),
    }}
    taps={{ btn_back: () => popCurrentPage() }}
  />
)

const ShelfPack = observer(({ state, pack }: { state: WordPackStage; pack: AlbumPack }) => (
  <div className={state.refusal.of === pack.packTemplateId ? 'refused' : undefined} style={{ height: '100%' }}>
    <PackCard
      pack={pack}
      learnt={pack.wordCount ? pack.learnedCount / pack.wordCount : 0}
      isChosen={state.chosen === pack.packTemplateId}
      isOpen={isOpen(pack)}
      tap={() => state.onPackTapped(pack)}
    />
  </div>
))

export default screen(WordPackStage, WordPackStageScreen)
