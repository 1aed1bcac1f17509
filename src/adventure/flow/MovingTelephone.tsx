/*
 * Turns the state of the telephone into markup. The place is passed on as `data-place` and the
 * figures' presence as `data-there`; no movement is worked out here, so a new place needs its
 * styles too.
 */
import { observer } from 'mobx-react-lite'
import { VectorAnimationView } from '@/media/animation'
import { PathImage } from '@/ui/pictures/PathImage'
import { ClassicImagePaths } from '../ClassicImagePaths'
import { TeachVideoView } from '../call/CallRoom'
import type { AdventureFlow } from './AdventureFlow'

/** Jim's telephone, which moves over the table, and the figures around it while it rings. */
export const MovingTelephone = observer(({ state }: { state: AdventureFlow }) => {
  // The figures stay through the greeting, when the telephone is in the middle and `isCalling` is
  // already false. The caller's picture goes when the calling ends, but stays for as long as there
  // is no film to show.
  const { telephone, isCalling, greets, place, call } = state
  if (telephone === 'away') return null
  // The key builds the telephone anew for each part, so one that has `grown` at the end of a part
  // doesn't shrink back into the next.
  return (
    <div key={place.part} className="moving-telephone" data-place={telephone}>
      <div className="around" data-there={isCalling || greets}>
        <PathImage className="window" path={ClassicImagePaths.window} />
        <PathImage className="moq" path={ClassicImagePaths.moqListens} />
        <PathImage className="teddy" path={ClassicImagePaths.teddy} />
      </div>
      <div className="way">
        <div className="grows">
          {telephone === 'rings' && (
            <>
              <PathImage className="wave" path={ClassicImagePaths.ringing} />
              <PathImage className="wave" path={ClassicImagePaths.ringing} />
            </>
          )}
          <div className="shakes">
            <TeachVideoView film={call.film?.player}>
              <div className="caller" data-there={isCalling || !call.film}>
                <PathImage path={ClassicImagePaths.caller} width={356} />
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
