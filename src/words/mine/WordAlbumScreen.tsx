import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ShelfList } from '@/ui/scroll/ShelfList'
import { albumCovers } from './albumCovers'
import type { OwnAlbum } from './mineApi'
import { showSharePoster } from './showSharePoster'
import { WordAlbumPage } from './WordAlbumPage'

const WordAlbumScreen = ({ state }: { state: WordAlbumPage }) => {
  const { items, latest, hasMore, loadMore } = state
  return (
    <LayoutScreen
      layout="wordAlbum"
      fit="fitHeight"
      texts={{ totalNumber: latest.totalElements ?? items.length }}
      nodes={{
        comp_compent: ({ width }) => (
          <ShelfList
            width={width}
            part="albumItem"
            items={items}
            row={album => <AlbumCard state={state} album={album} />}
            empty="收到的专辑会放在这里"
            loadMore={hasMore ? loadMore : undefined}
          />
        ),
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}

const AlbumCard = observer(({ state, album }: { state: WordAlbumPage; album: OwnAlbum }) => {
  const { collectPackCount, totalPackCount, coverImageUrls } = album
  const covers = albumCovers(coverImageUrls)
  return (
    <LayoutScreen
      layout="albumItem"
      texts={{
        title: album.title,
        teacher_name: album.name,
        '1500词': `${album.wordCount}词`,
        '10010': `${collectPackCount}/${totalPackCount}`,
      }}
      progress={{ open_packs: totalPackCount ? collectPackCount / totalPackCount : 0 }}
      pictures={{ img_giver: album.headImageUrl || 'img_avatar_mr', ...covers.pictures }}
      shown={{
        share: !!album.reportShareId,
        frame_1171275521: state.chosen === album.userAlbumId,
        ...covers.shown,
      }}
      taps={{ albumItem: () => state.onAlbumTapped(album), share: () => showSharePoster(state, album) }}
    />
  )
})

export default screen(WordAlbumPage, WordAlbumScreen)
