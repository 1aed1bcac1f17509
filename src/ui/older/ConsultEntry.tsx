import './consultEntry.css'
import { observer } from 'mobx-react-lite'
import type { ConsultButtonNotifier } from '@/core/startup/ConsultButtonNotifier'
import { BounceTapButton } from '@/layout'
import { PathImage } from '../pictures/PathImage'
import { showQuestion } from '../popups/notice'

interface ConsultEntryProps {
  consult: ConsultButtonNotifier
  onConsult: () => void
  /** True where the entry is a bubble that can be closed in its corner. */
  bubble?: boolean
}

/** Leads to the customer service, while there is one. */
export const ConsultEntry = observer(({ consult, onConsult, bubble = false }: ConsultEntryProps) => {
  if (!consult.showConsultButton) return null
  const putAway = () =>
    showQuestion({
      message: '要收起客服入口吗？',
      cancelText: '取消',
      confirmText: '收起',
      onConfirm: () => consult.hide(),
    })
  return (
    <div className="consult-entry">
      <BounceTapButton label="联系客服" onTap={onConsult}>
        <PathImage path={`assets/kiv/images/ic_consult${bubble ? '_and_close' : ''}.png`} width={193} />
      </BounceTapButton>
      {bubble && <button type="button" className="bare" aria-label="收起" onClick={putAway} />}
    </div>
  )
})
