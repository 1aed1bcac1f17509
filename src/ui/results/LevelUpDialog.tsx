import './results.css'
import { LayoutScreen } from '@/layout'
import { FlyingStars } from '../motion/FlyingStars'
import { largeMedalPath } from './medals'

/** The dialog for a new rank, such as from "Bee" to "Mouse". */
export const LevelUpDialog = ({ level, close }: { level: string; close: () => void }) => (
  <LayoutScreen
    layout="levelUp"
    fit="fitHeight"
    texts={{ 领取成功: '恭喜你晋级成功', 晋升为Otter级别: `晋升为${level}级别` }}
    nodes={{
      comp_box: () => (
        <>
          <div className="rank-burst">
            <FlyingStars times={1} />
          </div>
          <img className="new-rank" src={largeMedalPath(level)} alt="" width="680" height="680" />
        </>
      ),
    }}
    taps={{ frame_1171278700: close }}
  />
)
