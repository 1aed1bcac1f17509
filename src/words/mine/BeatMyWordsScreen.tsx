import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { BeatMyWordsPage } from './BeatMyWordsPage'
import { firstSteps } from './firstSteps'
import { LearnTime } from './LearnTime'
import { PresentShown } from './PresentShown'
import { packBoard } from './packBoard'
import { showSharePoster } from './showSharePoster'

const BeatMyWordsScreen = ({ state }: { state: BeatMyWordsPage }) => {
  const { pack, partner, presents, firstStep } = state
  // A child that is shown how to begin has nothing to review yet.
  const begins = firstStep === 'start'
  const isDue = !begins && (pack.reviewableCount ?? 0) > 0
  const [present] = presents
  const board = packBoard(pack)
  const taps = useMemo(() => placesAround(state), [state])
  return (
    <>
      <LayoutScreen
        layout="beatwords"
        fit="fitHeight"
        {...board}
        texts={{ ...board.texts, packCount: pack.packCount, albumCount: pack.albumCount }}
        shown={{
          ...board.shown,
          runaway_far: isDue,
          runaway_near: isDue,
          start_first: !isDue,
          frame_1171275706: pack.userWordAlbumId != null,
        }}
        nodes={{
          ...board.nodes,
          frame_1171279446: () =>
            !begins && pack.reviewableCount != null && <SkeletonCharacterView player={partner.figure} />,
        }}
        taps={taps}
        guides={firstStep && firstSteps[firstStep]}
      />
      {state.settingTime && <LearnTime close={state.closeTime} />}
      {present && <PresentShown key={present.logId} present={present} accept={() => state.acceptGift(present)} />}
    </>
  )
}

/** Where the parts of the page lead, by their names in the layout. */
const placesAround = (state: BeatMyWordsPage) => ({
  frame_1171279446: state.startReview,
  frame_1171278700: state.startPackLearning,
  btn_back: state.leave,
  share: () => showSharePoster(state, state.pack),
  frame_1171275706: () => state.visit('/word_pack', { wordPackState: 'pack', params: state.pack }),

  // On the table: words, packs, albums, music, time, scanner
  frame_1171275705: () =>
    state.visit('/word_list', {
      userWordPackId: `${state.pack.userWordPackId}`,
      packTemplateId: `${state.pack.packTemplateId}`,
    }),
  frame_1171275682: () => state.visit('/word_pack', { wordPackState: 'pack' }),
  frame_1171275681: () => state.visit('/word_album'),
  frame_1171275683: state.openMusicPack,
  frame_1171275651: state.openTime,
  scan: state.scan,
})

export default screen(BeatMyWordsPage, BeatMyWordsScreen)
