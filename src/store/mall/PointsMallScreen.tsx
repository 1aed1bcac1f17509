/*
 * Draws the prizes that coins buy, with the number of coins on top and a dialog over the page for
 * the chosen prize. All actions go to the `PointsMallPage` state: a tap on a card chooses a prize,
 * which makes the dialog appear, and its buttons exchange or close. Lying, the list is placed
 * inside a layout that tells it its width; upright, it stands below a top part and gets no width.
 * The rules in `mallRules` decide what cards and dialog show.
 */
import './mall.css'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { useIsLandscape } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'
import { ProductPicture } from '../cards'
import type { PointsGoods } from './mallApi'
import { isExchangedForGood, obstacle } from './mallRules'
import { PointsMallPage } from './PointsMallPage'

export default screen(PointsMallPage, ({ state }) => {
  const stack = useContext(PageStackContext)
  const leave = useWayBack()
  const isLandscape = useIsLandscape()
  const texts = { count: ScoreNotifier.instance.restScore }
  // Taps that open another page need the stack from the context, so the view passes it to the
  // state, which does nothing without one.
  const taps = { comp_btn_back: leave, coins: () => state.open(stack, '/intergralMallCoin') }
  return (
    <UprightPage place="shop" isWide={isLandscape}>
      {isLandscape ? (
        <div className="rest">
          <LayoutScreen
            layout="mallLying"
            fit="fitHeight"
            texts={texts}
            taps={taps}
            nodes={{ goods: ({ width }) => <GoodsList state={state} width={width} /> }}
          />
        </div>
      ) : (
        <>
          <div style={{ height: 330 }}>
            <LayoutScreen layout="mallTop" texts={texts} taps={taps} />
          </div>
          <div className="rest goods-for-sale">
            <GoodsList state={state} />
          </div>
        </>
      )}
      {state.chosen && (
        <ExchangeDialog state={state} goods={state.chosen} editAddress={() => state.open(stack, '/addressPage')} />
      )}
    </UprightPage>
  )
})

const gap = 34
/** The least width of a card, in design pixels: on a smaller one the text is hard to read. */
const leastWidth = 450
/**
 * Keeps a very wide place from getting more than four cards in a row, even where more of the least
 * width would fit.
 */
const mostColumns = 4

/** The list of prizes: two stand side by side, or as many as a place of that width has room for. */
const GoodsList = observer(({ state, width }: { state: PointsMallPage; width?: number }) => {
  const card = usePartSize('goodsItem')
  // An upright page passes no width and always has two columns.
  const columns = width ? Math.min(mostColumns, columnsIn(width, { width: leastWidth }, gap)) : 2
  // The share of its designed width that a card can have, with a gap on both sides of every
  // column. At a width of 2000 and 4 columns, (2000 - 34) / 4 - 34 leaves 457.5; a card designed
  // 500 wide would be drawn at 0.915. Until the width and the size of the card are known, it is 1.
  // The list caps it at 1, so cards shrink but don't grow.
  const room = width && card ? ((width - gap) / columns - gap) / card.width : 1
  return (
    <DrawnList
      part="goodsItem"
      items={state.goods}
      row={goods => <GoodsCard goods={goods} onTap={() => state.choose(goods)} />}
      columns={columns}
      scale={Math.min(1, room)}
      gap={gap}
    />
  )
})

/**
 * A prize without a picture passes its missing path on, and no address is built for it.
 */
const Cover = ({ goods: { coverImage } }: { goods: PointsGoods }) => (
  <ProductPicture path={coverImage && addressOnHost(coverImage)} fills />
)

const GoodsCard = observer(({ goods, onTap }: { goods: PointsGoods; onTap: () => void }) => {
  // A prize that can be had again keeps its price after an exchange; one that can't shows the done
  // mark instead. Without a score no price is shown in either case.
  const isDone = isExchangedForGood(goods)
  return (
    <LayoutScreen
      layout="goodsItem"
      texts={{
        title: goods.name ?? '',
        description: goods.description ?? '',
        taken: `已兑换 ${goods.exchangedNum ?? 0}`,
        score: goods.score ?? '',
      }}
      shown={{ new: goods.isNew ?? false, done: isDone, price: !isDone && goods.score !== undefined }}
      nodes={{ cover: () => <Cover goods={goods} /> }}
      taps={{ goodsItem: onTap }}
    />
  )
})

interface ExchangeDialogProps {
  state: PointsMallPage
  goods: PointsGoods
  editAddress: () => void
}

/** The dialog of a prize. It is a part of the page, so that the page with the address can cover it, and leads back to it. */
const ExchangeDialog = observer(({ state, goods, editAddress }: ExchangeDialogProps) => {
  // The region decides whether an address is shown: without it the text says that nothing has been
  // filled in yet.
  const { region, street, receiver, phone } = state.address
  const isLandscape = useIsLandscape()
  // Leaves the address out on purpose of the choice of button: with enough coins but no address,
  // `confirm` is shown. Both buttons call `exchange`, which then tells the child in a notice what
  // is missing.
  const isPossible = obstacle(goods, ScoreNotifier.instance.restScore) === undefined
  return (
    <div className="over-the-page" role="dialog" aria-modal>
      <div className="goods-dialog" data-landscape={isLandscape}>
        <LayoutScreen
          layout={isLandscape ? 'goodsExchangeLying' : 'goodsExchange'}
          texts={{
            title: goods.name ?? '',
            description: goods.description ?? '',
            score: goods.score ?? '',
            taken: `已兑换  ${goods.exchangedNum ?? 0}`,
            address: region ? `${region} ${street}` : '还没有填写',
            receiver: `${receiver} ${phone}`,
          }}
          shown={{ confirm: isPossible, not_yet: !isPossible }}
          nodes={{ cover: () => <Cover goods={goods} /> }}
          taps={{ edit: editAddress, confirm: state.exchange, not_yet: state.exchange, close: () => void state.back() }}
        />
      </div>
    </div>
  )
})
