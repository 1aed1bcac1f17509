import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { Album } from './packsApi'
import { WordAlbumStage } from './WordAlbumStage'

const WordAlbumStageScreen = ({ state }: { state: WordAlbumStage }) => (
  <LayoutScreen
    layout="AlbumStage"
    fit="fitHeight"
    nodes={{
      frame_1171278680: () => (
        <DrawnList across part="compAlbum" items={state.albums} row={albumRow} gap={0} empty="这里还没有专辑" />
      ),
    }}
    taps={{ btn_back: () => popCurrentPage() }}
  />
)

/** The first album is marked as the next step. */
function albumRow(album: Album, index: number) {
  const [des1 = '', des2 = '', des3 = ''] = album.abilityDesc.split('\r\n')
  const isFirst = index === 0
  return (
    <LayoutScreen
      layout="compAlbum"
      texts={{
        小学必背单词1000词: album.title,
        title: album.contentDesc,
        '1000': album.wordCount,
        '10': album.wordPackCount,
        des1,
        des2,
        des3,
      }}
      pictures={{ img_boy: album.coverImageUrl ?? undefined }}
      shown={{
        partner: isFirst,
        paws: isFirst,
        next_step: isFirst,
        open_first: isFirst,
        open: !isFirst,
        ability_1: des1 !== '',
        ability_2: des2 !== '',
        ability_3: des3 !== '',
      }}
      taps={{ frame_1171279231: () => pushRouteByName('/wordspack_stage', album) }}
    />
  )
}

export default screen(WordAlbumStage, WordAlbumStageScreen)
