/*
 * Draws the tappable elements as samples, so that each can be tried by hand. Most buttons answer
 * with a toast, the switches share one state, and the entries lead to another route. The guides
 * open a real layout in a popup, which closes itself once a guide event arrives. Nothing is saved
 * here: the state lasts as long as the samples are mounted.
 */
import { useEffect, useState } from 'react'
import { appEventsOfType } from '@/core/events/appEvents'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ConsultButtonNotifier } from '@/core/startup/ConsultButtonNotifier'
import {
  BounceTapButton,
  DesignToggle,
  ImageCheckBox,
  LayoutScreen,
  StyledButton,
  type StyledButtonKind,
  ToggleTapArea,
} from '@/layout'
import { ClassicHomeTab } from '../older/ClassicHomeTab'
import { ConsultEntry } from '../older/ConsultEntry'
import { LessonCoverView, TwoLineTitle } from '../older/LessonCoverView'
import { showOverlayPopup } from '../popups/popups'
import { showToast } from '../toasts/toasts'
import { Act, Sample } from './Sample'

/** The gallery's elements that are tapped. */
export function Controls() {
  return (
    <>
      <Buttons />
      <Switches />
      <Entries />
      <Guides />
    </>
  )
}

/**
 * Each entry is kind, label and width. The kind short comes twice, so the list key joins kind and
 * label. Widths below 400 get the lower height of 104, the others 120.
 */
const faces: readonly [StyledButtonKind, string, number][] = [
  ['short', '确定', 480],
  ['medium', '开始学习', 658],
  ['little', '保存', 310],
  ['littleNone', '以后再说', 310],
  ['unDone', '未完成', 310],
  ['longText', '换一种方式登录', 480],
  ['short', '确定::disable', 480],
]

function Buttons() {
  return (
    <Sample title="按钮" wide tray>
      {faces.map(([kind, label, width]) => (
        <div key={kind + label} style={{ width }}>
          <StyledButton kind={kind} label={label} height={width < 400 ? 104 : 120} onTap={() => showToast(label)} />
        </div>
      ))}
      <BounceTapButton label="小提示" onTap={() => showToast('BounceTapButton')}>
        <span className="card">
          <img src="/assets/x/images/toasts/notice.png" alt="" width={96} />
        </span>
      </BounceTapButton>
    </Sample>
  )
}

function Switches() {
  // One state drives three switches, the second of them reversed: while the first is on, the
  // second shows off, and turning it on sends false here. The check boxes below keep out of this
  // state.
  const [on, turn] = useState(true)
  const picture = (name: string) => <img src={`/assets/x/images/figmas/${name}.png`} alt="" width={120} />
  return (
    <Sample title={`开关 ${on ? '开' : '关'}`}>
      <DesignToggle value={on} onChange={turn} label="音乐" />
      <DesignToggle value={!on} onChange={value => turn(!value)} label="音效" />
      <ToggleTapArea value={on} onChange={turn} label="星星" on={picture('img_star1')} off={picture('img_star2')} />
      <div className="check-boxes">
        <ImageCheckBox shape="rectangle" colorName="bgcolor/brown" label="P12" initiallyChecked />
        <ImageCheckBox shape="circle" colorName="bgcolor/brown" label="同意" />
      </div>
    </Sample>
  )
}

const askTeacher = () => pushRouteByName('/kiv', { initRoute: 'parentHelper' })

/** The buttons that lead to other pages of the older screens. */
function Entries() {
  // The function form builds the notifier once per mount; both consult entries then share it
  // across redraws.
  const [consult] = useState(() => new ConsultButtonNotifier({ reviewMode: false, customerServiceStatus: 1 }))
  return (
    <Sample title="入口" wide>
      <ConsultEntry consult={consult} onConsult={askTeacher} />
      <ConsultEntry consult={consult} onConsult={askTeacher} bubble />
      <ClassicHomeTab label="同学" isNew />
      <ClassicHomeTab label="知识" isNew={false} />
      <ClassicHomeTab label="单词卡" isNew={false} />
      <LessonCoverView />
      <TwoLineTitle title="At the Fruit Shop" subtitle="Can I have three apples?" color="#5b2b19" />
    </Sample>
  )
}

/** Moq's explanations, from every place where he can stand. */
function Guides() {
  // The popup hands over its own `close`, which travels down as `onEnd`, so the layout can end the
  // popup without knowing about it.
  const show = (type: number) => showOverlayPopup(close => <GuidedLayout type={type} onEnd={close} />)
  return (
    <Sample title="指引">
      {[0, 1, 2, 3, 4, 5, 6, 7, 8].map(type => (
        <Act key={type} label={`${type}`} onTap={() => show(type)} />
      ))}
    </Sample>
  )
}

function GuidedLayout({ type, onEnd }: { type: number; onEnd: () => void }) {
  // What `listen` returns becomes the effect's clean-up, so it has to end the listening. A new
  // `onEnd` makes the effect subscribe again, and the event then closes the current popup.
  useEffect(() => appEventsOfType('guide').listen(onEnd), [onEnd])
  const description = '点一点齿轮，可以换音乐和背景。'
  // The tap and the guide use the same node name, so the explanation belongs to the very element
  // that answers the tap. Both keys must change together if the layout's node is renamed.
  return (
    <LayoutScreen
      layout="BasicLevelInfos"
      fit="fitHeight"
      taps={{ 'Frame 1171279094': () => showToast('设置') }}
      guides={{ 'Frame 1171279094': { type, description, say: 'music/guides/02.mp3' } }}
    />
  )
}
