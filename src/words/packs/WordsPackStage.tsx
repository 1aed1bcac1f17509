import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { AlbumPacks, isOpen } from './AlbumPacks'
import type { AlbumPack } from './packsApi'

const WordsPackStage = ({ state }: { state: AlbumPacks }) => {
  const card = usePartSize('compWordsItem')
  return (
    <LayoutScreen
      layout="wordsPackStage"
      fit="fitHeight"
      texts={{ 小学必背单词1000词: state.packs[0]?.albumTitle ?? '单词包' }}
      nodes={{
        frame_1171278699: ({ width }) => (
          <DrawnList
            part="compWordsItem"
            items={state.packs}
            row={pack => <PackCard {...{ state, pack }} />}
            columns={Math.min(state.packs.length, columnsIn(width, card, 0))}
            gap={0}
            empty="这个专辑里还没有单词包"
          />
        ),
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}

const PackCard = observer(({ state, pack }: { state: AlbumPacks; pack: AlbumPack }) => {
  const learnt = pack.wordCount ? pack.learnedCount / pack.wordCount : 0
  return (
    <div className={state.refused === pack.packTemplateId ? 'refused' : undefined} style={{ height: '100%' }}>
      <LayoutScreen
        layout="compWordsItem"
        texts={{ title: pack.title, '200词': `${pack.wordCount}词`, percent: `${Math.floor(learnt * 100)}%` }}
        pictures={{ img_boy: pack.coverImageUrl ?? undefined }}
        progress={{ rectangle_57451: learnt }}
        shown={{ chosen: state.chosen === pack.packTemplateId, done: learnt === 1, locked: !isOpen(pack) }}
        taps={{ compWordsItem: () => state.open(pack) }}
      />
    </div>
  )
})

export default screen(AlbumPacks, WordsPackStage)
