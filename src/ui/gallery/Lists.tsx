/*
 * Shows long lists down and across, an empty list, and two strips of pictures. The three lists
 * share one row function and one part name, so what differs between them is only direction,
 * columns and items.
 */
import { LayoutScreen } from '@/layout'
import { PathImage } from '../pictures/PathImage'
import { DrawnList } from '../scroll/DrawnList'
import { PagedStrip } from '../scroll/PagedStrip'
import { RunningStrip } from '../scroll/RunningStrip'
import { showToast } from '../toasts/toasts'
import { Sample } from './Sample'

/**
 * Counts from 1 to 500, made once so that the lists get the same array at each render.
 */
const numbers = Array.from({ length: 500 }, (_, index) => index + 1)

/**
 * Three frames of the layout, by name, each marked false in what is shown.
 */
const plain = { 'Frame 20900527191': false, 'Frame 20900527192': false, 'Frame 20900527193': false }
const card = (number: number) => <LayoutScreen layout="complevel2" texts={{ Unit2: number }} shown={plain} />

/** Five hundred cards, of which only those near the screen exist; and pages that are turned to. */
export function Lists() {
  // In two columns the 500 cards make 250 rows. The third list has no items, so its empty text has
  // a place to appear. The strip counts its pages from 0, hence the + 1 in its toast.
  return (
    <Sample title="长列表" wide tray>
      <div style={{ width: 1100, height: 700 }}>
        <DrawnList part="complevel2" items={numbers} row={card} columns={2} />
      </div>
      <div style={{ width: 1500, height: 700 }}>
        <DrawnList across part="complevel2" items={numbers} row={card} />
      </div>
      <div style={{ width: 800, height: 700 }}>
        <DrawnList part="complevel2" items={[]} row={card} empty="还没有卡片" />
      </div>
      <div className="place strip-place">
        <PagedStrip pageWidth={600} onPage={page => showToast(`${page + 1}`)}>
          {['castle', 'trophy', 'headphone'].map(name => (
            <PathImage key={name} path={`assets/x/images/figmas/img_pad_${name}.png`} width={600} fit="contain" />
          ))}
        </PagedStrip>
      </div>
      <div style={{ width: 700 }}>
        <RunningStrip>
          {['bee', 'mouse', 'rabbit', 'otter', 'wolf', 'eagle'].map(name => (
            <PathImage key={name} path={`assets/x/images/level_icon/${name}.png`} width={240} />
          ))}
        </RunningStrip>
      </div>
    </Sample>
  )
}
