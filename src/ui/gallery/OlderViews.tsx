/*
 * Gathers small views of the older screens into five samples: books, bars, pages, choices and tap
 * zones. The samples are independent; each makes the state, notifier or stream that its views need
 * and answers taps mostly with a toast. OlderViews returns them in a fragment without a frame of
 * its own, so the caller provides the surroundings.
 */
import { useState } from 'react'
import type { EventStream } from '@/core/events/EventBus'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ConsultButtonNotifier } from '@/core/startup/notifiers'
import { clock } from '@/platform/clock'
import { everyFrame } from '@/platform/frames'
import { SlideInPanel, TextPopIn } from '../motion/movements'
import { BackButtonPage } from '../older/BackButtonPage'
import { ConsultEntry } from '../older/ConsultEntry'
import { BookCoverCard, LessonCard, LessonStar } from '../older/cards'
import { DimmedPopupFrame } from '../older/DimmedPopupFrame'
import { MessageMenuEntry } from '../older/MessageMenuEntry'
import { PercentageBar } from '../older/PercentageBar'
import { PictureChoice } from '../older/PictureChoice'
import { StreamFadeOverlay } from '../older/StreamFadeOverlay'
import { LevelTapZone, ListButton, PositionedTapZone, PositionedVectorAnimation } from '../older/TapZones'
import { TextCell } from '../older/TextCell'
import { TitleBar } from '../older/TitleBar'
import { PathImage } from '../pictures/PathImage'
import { showOverlayPopup } from '../popups/popups'
import { PagedStrip } from '../scroll/PagedStrip'
import { TipCard } from '../stageItems/TipCard'
import { showToast } from '../toasts/toasts'
import { Photo } from './Photo'
import { Act, Sample } from './Sample'

/**
 * Gives the full path from the short name: 'castle' becomes
 * assets/x/images/figmas/img_pad_castle.png.
 */
const picture = (name: string) => `assets/x/images/figmas/img_pad_${name}.png`

/** Small views of the older screens. */
export function OlderViews() {
  return (
    <>
      <Books />
      <Bars />
      <Pages />
      <Choosing />
      <Zones />
    </>
  )
}

function Books() {
  // Title to progress: nothing read, partly read, and 200, which shows what the card makes of a
  // number above a hundred. The titles are also the React keys.
  const progress = { 'The Red Kite': 0, 'At the Zoo': 45, 'My Castle': 200 }
  return (
    <Sample title="书与课" wide tray>
      {Object.entries(progress).map(([title, read]) => (
        <div key={title} className="place">
          <BookCoverCard cover="assets/x/images/figmas/img_boy.png" title={title} progress={read} />
        </div>
      ))}
      <div className="place">
        <LessonCard />
      </div>
      <div className="place small">
        <LessonStar done={false} />
      </div>
    </Sample>
  )
}

const noop = () => {}
/**
 * A tap leaves the gallery, since this pushes a real route.
 */
const askTeacher = () => pushRouteByName('/kiv', { initRoute: 'parentHelper' })

function Bars() {
  // The function form makes the notifier once, so renders do not replace it. Both entries below
  // listen to this same one and differ only in the bubble.
  const [consult] = useState(() => new ConsultButtonNotifier({ reviewMode: false, customerServiceStatus: 1 }))
  // The popup passes its own dismiss function to the builder, and the frame calls it on closing;
  // no state here records whether the popup is open.
  const open = () =>
    showOverlayPopup(dismiss => (
      <DimmedPopupFrame onClose={dismiss}>
        <PathImage path="assets/kiv/images/63.png" />
      </DimmedPopupFrame>
    ))
  return (
    <Sample title="标题与进度" wide>
      <div className="place wide">
        <TitleBar
          title="我的书架"
          height={200}
          right={{ picture: 'assets/x/images/common/short.png', label: '更多', onTap: noop }}
        />
      </div>
      <div className="place low">
        <PercentageBar value={0.45} />
      </div>
      <ConsultEntry consult={consult} onConsult={askTeacher} />
      <ConsultEntry consult={consult} onConsult={askTeacher} bubble />
      <Act label="弹窗" onTap={open} />
      <MessageMenuEntry label="同学" isNew />
      <MessageMenuEntry label="知识" isNew={false} />
      <MessageMenuEntry label="单词卡" isNew={false} />
    </Sample>
  )
}

function Pages() {
  // Each name gives a tab and a page above, and a picture in the strip below. The names are keys
  // too, so they must be different.
  const names = ['castle', 'trophy', 'headphone']
  return (
    <Sample title="翻页" wide>
      <div className="place paged-place">
        <BackButtonPage
          entries={names.map(name => ({
            name,
            // A function, not an element, because the tab looks different once chosen: 240 wide
            // then, 180 otherwise.
            tab: chosen => <PathImage path={picture(name)} width={chosen ? 240 : 180} />,
            page: <p>{name}</p>,
          }))}
        />
      </div>
      <div className="place strip-place">
        <PagedStrip pageWidth={600} onPage={page => showToast(`${page + 1}`)}>
          {names.map(name => (
            <PathImage key={name} path={picture(name)} width={600} fit="contain" />
          ))}
        </PagedStrip>
      </div>
    </Sample>
  )
}

function Choosing() {
  // The value of the chosen picture. Both choices work out selected from it, so choosing one
  // clears the other without more code.
  const [sex, setSex] = useState('Boy')
  // Part of two keys, so raising it mounts the panel and the text again and their entrances
  // replay. The words before the number keep the keys apart, since the two are siblings: 'panel 2'
  // and 'text 2'.
  const [run, setRun] = useState(1)
  // Lengths from 1 to 11 letters, to show how a cell of the same kind takes longer and longer
  // words. A cell reports its index, and the toast looks the word up again by it.
  const words = ['a', 'abcd', 'abcde', 'abcdef', 'abcdefgh', 'abcdefghijk']
  return (
    <Sample title="小元件" wide tray>
      <PictureChoice
        {...{ path: picture('castle'), colour: '#45b5d6', label: '男孩', value: 'Boy', selected: sex === 'Boy' }}
        onChoose={setSex}
      />
      <PictureChoice
        {...{ path: picture('trophy'), colour: '#f0597a', label: '女孩', value: 'Girl', selected: sex === 'Girl' }}
        onChoose={setSex}
      />
      <div className="cells">
        {words.map((word, index) => (
          <TextCell key={word} text={word} index={index} onChoose={at => showToast(words[at] ?? '')} />
        ))}
      </div>
      <SlideInPanel key={`panel ${run}`}>
        <PathImage path={picture('headphone')} width={200} />
      </SlideInPanel>
      <TextPopIn key={`text ${run}`} text="Great!" size={80} />
      <Act label="再来" onTap={() => setRun(run + 1)} />
    </Sample>
  )
}

/** Night falls and day breaks, every four seconds. */
const dusk: EventStream<number> = {
  // The sine runs through one turn in 4000 ms and is moved and stretched to stay within 0 and 180.
  // Counted from the start of a turn it gives 90 at 0 ms, 180 at 1000 ms, 90 at 2000 ms and 0 at
  // 3000 ms. It reads the clock and not a frame count, so slow frames skip values but keep the
  // pace. What everyFrame returns is passed on to the one who listens.
  listen: listener => everyFrame(() => listener(Math.round(90 + 90 * Math.sin((clock.now() / 2000) * Math.PI)))),
}

function Zones() {
  // Returns a handler, so the toast waits for the tap; calling showToast directly in the props
  // would show it while rendering.
  const say = (text: string) => () => showToast(text)
  return (
    <Sample title="照片、热区与渐暗" wide tray>
      <div className="place photo-place">
        <Photo />
      </div>
      <div className="place photo-place">
        <PathImage path="assets/kiv/images/63.png" width="100%" />
        <PositionedVectorAnimation
          place={{ left: 300, top: 20, right: 420, bottom: 140 }}
          file="assets/kiv/flr/star_lesson.flr"
          animation="star"
          loop
          onTap={say('动画')}
        />
        <PositionedTapZone place={{ left: 0, top: 60, right: 200, bottom: 320 }} label="男孩" onTap={say('男孩')} />
        <LevelTapZone level={2} width={330} height={90} onTap={level => showToast(`Level ${level}`)} />
        <StreamFadeOverlay stream={dusk} />
      </div>
      <ListButton index={3} onTap={index => showToast(`${index}`)}>
        <span className="act">第三个</span>
      </ListButton>
      <TipCard text="Tap me!" event="WAIT" />
    </Sample>
  )
}
