/*
 * Draws both tabs of the game's setup in a single layout. The tab decides on the title, the
 * visible parts and the list in the frame, while taps go to the page state or to its music shelf.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { gemCount, ProductList, TrackList } from '@/store'
import { GameSetupPage } from './GameSetupPage'

export default screen(GameSetupPage, ({ state }) => {
  const { music, partners } = state
  // The tab has just two values, so whatever isn't music means partners.
  const onMusic = state.tab === 'music'
  return (
    <LayoutScreen
      layout="MusicPackStage"
      fit="fitHeight"
      texts={{ title: onMusic ? '节奏音乐' : '节奏伙伴', '101': gemCount() }}
      shown={{
        on_music: onMusic,
        on_partners: !onMusic,
        frame_1171276470: onMusic,
        random: music.randomMode,
      }}
      nodes={{
        // Both lists share this frame, and changing the tab unmounts one and mounts the other at
        // the width the layout gives.
        frame_1171278748: ({ width }) => (
          <div className="fades-below">
            {onMusic ? <TrackList shelf={music} width={width} /> : <ProductList shelf={partners} width={width} />}
          </div>
        ),
      }}
      taps={{
        btn_back: () => popCurrentPage(),
        frame_1171276470: music.toggleRandom,
        frame_1171279235: () => state.selectGameSetupTab('music'),
        frame_1171279236: () => state.selectGameSetupTab('partners'),
      }}
    />
  )
})
