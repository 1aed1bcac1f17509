import './mall.css'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { useLying } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'
import { ProductPicture } from '../cards'
import type { PointsGoods } from './mallApi'
import { isExchangedForGood, obstacle } from './mallRules'
import { PointsMallPage } from './PointsMallPage'

export default screen(PointsMallPage, ({ state }) => {
  const stack = useContext(PageStackContext)
  const leave = useWayBack()
  const open = (path: string) => () => state.open(stack, path)
  return (
    <UprightPage place="shop">
      <div style={{ height: 330 }}>
        <LayoutScreen
          layout="mallTop"
          texts={{ count: ScoreNotifier.instance.restScore }}
          taps={{ comp_btn_back: leave, coins: open('/intergralMallCoin') }}
        />
      </div>
      <div className="rest goods-for-sale">
        <DrawnList
          part="goodsItem"
          items={state.goods}
          row={goods => <GoodsCard goods={goods} onTap={() => state.choose(goods)} />}
          columns={2}
          gap={34}
        />
      </div>
      {state.chosen && <ExchangeDialog state={state} goods={state.chosen} editAddress={open('/addressPage')} />}
    </UprightPage>
  )
})

const Cover = ({ goods: { coverImage } }: { goods: PointsGoods }) => (
  <ProductPicture path={coverImage && addressOnHost(coverImage)} fills />
)

const GoodsCard = ({ goods, onTap }: { goods: PointsGoods; onTap: () => void }) => {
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
}

interface ExchangeDialogProps {
  state: PointsMallPage
  goods: PointsGoods
  editAddress: () => void
}

/** On the page and not over it: the page with the address can cover it, and leads back to it. */
const ExchangeDialog = observer(({ state, goods, editAddress }: ExchangeDialogProps) => {
  const { region, street, receiver, phone } = state.address
  const lies = useLying()
  const isPossible = obstacle(goods, ScoreNotifier.instance.restScore) === undefined
  return (
    <div className="over-the-page" role="dialog" aria-modal>
      <div className="goods-dialog" data-lies={lies}>
        <LayoutScreen
          layout={lies ? 'goodsExchangeLying' : 'goodsExchange'}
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
