import { observer } from 'mobx-react-lite'
import { VectorAnimationView } from '@/media/animation'
import { PathImage } from '@/ui/pictures/PathImage'
import { TeachVideoView } from '../call/CallRoom'
import type { AdventureFlow } from './AdventureFlow'

/** Jim's telephone on its way over the table, and who stands around it while it rings. */
export const MovingTelephone = observer(({ state }: { state: AdventureFlow }) => {
  const { telephone, isCalling, greets, place, call } = state
  if (telephone === 'away') return null
  return (
    <div key={place.part} className="moving-telephone" data-place={telephone}>
      <div className="around" data-there={isCalling || greets}>
        <PathImage className="window" path="assets/kiv/images/bg_window.png" />
        <PathImage className="moq" path="assets/kiv/images/bg_moq_listens.png" />
        <PathImage className="teddy" path="assets/kiv/images/bg_teddy.png" />
      </div>
      <div className="way">
        <div className="grows">
          {telephone === 'rings' && (
            <>
              <PathImage className="wave" path="assets/kiv/images/bg_ringing.png" />
              <PathImage className="wave" path="assets/kiv/images/bg_ringing.png" />
            </>
          )}
          <div className="shakes">
            <TeachVideoView film={call.film?.player}>
              <div className="caller" data-there={isCalling || !call.film}>
                <PathImage path="assets/kiv/images/bg_lesson_teacher.webp" width={356} />
                <b>Jim</b>
                <span>正在呼叫...</span>
                <div className="dots">
                  <VectorAnimationView file="assets/kiv/flr/dengdaijieting.flr" animation="Untitled" loop />
                </div>
              </div>
            </TeachVideoView>
          </div>
        </div>
      </div>
    </div>
  )
})
