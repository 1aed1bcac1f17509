import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ShelfList } from '@/ui/scroll/ShelfList'
import { PackCard } from '../packs/PackCard'
import { isOpen } from '../packs/packsApi'
import type { OwnPack } from './mineApi'
import { packBoard } from './packBoard'
import { showSharePoster } from './showSharePoster'
import { WordPackPage } from './WordPackPage'

const WordPackScreen = ({ state }: { state: WordPackPage }) => {
  const { items, latest, hasMore, loadMore, selectedPack } = state
  return (
    <>
      <LayoutScreen
        layout="wordsPack"
        fit="fitHeight"
        texts={{ totalNumber: latest.totalElements ?? items.length, title: state.title }}
        nodes={{
          comp_compent: ({ width }) => (
            <ShelfList
              width={width}
              part="compWordsItem"
              items={items}
              row={pack => <ShelfPack state={state} pack={pack} />}
              empty="学过的和收到的单词包会放在这里"
              loadMore={hasMore ? loadMore : undefined}
            />
          ),
        }}
        taps={{ btn_back: () => popCurrentPage() }}
      />
      {selectedPack && <OpenPack state={state} pack={selectedPack} />}
    </>
  )
}

const ShelfPack = observer(({ state, pack }: { state: WordPackPage; pack: OwnPack }) => (
  <PackCard
    pack={pack}
    learnt={pack.progress}
    isChosen={state.selectedPackId === pack.userWordPackId}
    isOpen={isOpen(pack)}
    tap={() => state.onPackTapped(pack)}
  />
))

const OpenPack = observer(({ state, pack }: { state: WordPackPage; pack: OwnPack }) => {
  const { userWordPackId, packTemplateId } = pack
  const board = packBoard(pack)
  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <LayoutScreen
        layout="packWords"
        fit="fitHeight"
        {...board}
        shown={{ ...board.shown, frame_1171275706: pack.userWordAlbumId != null && state.albumId === undefined }}
        taps={{
          'packWords~noAction': state.close,
          'board~noAction': () => {},
          frame_1171278700: () => state.learn(pack),
          share: () => showSharePoster(state, pack),
          frame_1171275705: () =>
            state.visit('/word_list', {
              userWordPackId: `${userWordPackId}`,
              packTemplateId: `${packTemplateId}`,
            }),
          frame_1171275706: () => state.visit('/word_pack', { wordPackState: 'pack', params: pack }),
        }}
      />
    </div>
  )
})

export default screen(WordPackPage, WordPackScreen)
