import './setup.css'
import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import type { Product } from '@/store'
import { PathImage } from '@/ui/pictures/PathImage'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { GameSetup } from './GameSetup'

interface Shown {
  state: GameSetup
}

const GameSetupScreen = ({ state }: Shown) => {
  const { tab } = state
  const onMusic = tab === 'music'
  return (
    <LayoutScreen
      layout="MusicPackStage"
      fit="fitHeight"
      texts={{ title: onMusic ? '节奏音乐' : '节奏伙伴' }}
      shown={{
        on_music: onMusic,
        on_partners: !onMusic,
        frame_1171276470: onMusic,
        random: state.randomMode,
      }}
      nodes={{
        frame_1171278748: ({ width }) => {
          const columns = Math.max(2, Math.floor((width - 120) / 530))
          return onMusic ? (
            <DrawnList
              key="music"
              part="musicPackItem"
              items={state.tracks}
              row={track => <Track {...{ state, track }} />}
              columns={columns}
              gap={50}
            />
          ) : (
            <DrawnList
              key="partners"
              part="rhythmPartnerItem"
              items={state.partners}
              row={partner => <Partner {...{ state, partner }} />}
              columns={columns}
              gap={50}
            />
          )
        },
      }}
      taps={{
        btn_back: () => popCurrentPage(),
        frame_1171276470: state.toggleRandom,
        frame_1171279235: () => state.show('music'),
        frame_1171279236: () => state.show('partners'),
      }}
    />
  )
}

const levels = [1, 2, 3, 4, 5] as const

const Track = observer(({ state, track }: Shown & { track: Product }) => {
  const { productId, name, difficultyLevel, coverImageUrl } = track
  const chosen = state.chosen.includes(productId)
  const plays = state.preview.playing === productId
  return (
    <LayoutScreen
      layout="musicPackItem"
      texts={{ title: name }}
      shown={{
        chosen,
        check: chosen,
        ...byName(levels, level => [`level_${level}`, level <= (difficultyLevel ?? 0)]),
      }}
      pictures={{ img_yybf: plays ? 'img_yyzt' : undefined }}
      nodes={{
        record: () => (
          <div className="record" data-plays={plays}>
            <PathImage path={coverImageUrl ?? undefined} width="100%" />
          </div>
        ),
      }}
      taps={{ musicPackItem: () => state.choose(track), img_yybf: () => state.preview.toggle(track) }}
    />
  )
})

const Partner = observer(({ state, partner }: Shown & { partner: Product }) => {
  const chosen = partner.nameEn === state.partner
  return (
    <LayoutScreen
      layout="rhythmPartnerItem"
      texts={{ title: partner.name }}
      shown={{ chosen, check: chosen }}
      pictures={{ img_partner: partner.coverImageUrl ?? undefined }}
      taps={{ rhythmPartnerItem: () => state.choosePartner(partner) }}
    />
  )
})

export default screen(GameSetup, GameSetupScreen)
