/*
 * Puts live samples of the shared elements on one page, under a header with a back button. The
 * samples take no props and pass nothing to each other; those that change keep their own React
 * state. Their buttons do real work on objects outside the page: the router, the loading mask and
 * overlay, toasts, dialogs and the one sound player. So a tap can open another screen, or start
 * music that no code here stops when the page goes away.
 */
import './gallery.css'
import { useRef, useState } from 'react'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { TapScaleButton, textStyleForToken } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { switchMusic } from '@/media/sound/soundChoices'
import { loadingMask } from '../busy/LoadingMaskState'
import { loadingOverlay } from '../busy/ProgressOverlayState'
import { DesignCanvas } from '../DesignCanvas'
import { MarqueeFitText } from '../motion/MarqueeFitText'
import {
  BounceScale,
  CustomAnimSlideIn,
  HoldPulse,
  PulseScale,
  SlideOutFade,
  StampScale,
  SwingLoop,
  WobbleShake,
} from '../motion/movements'
import { HomeBackgroundEffect } from '../particles/HomeBackgroundEffect'
import { CutoutMask } from '../pictures/CutoutMask'
import { CircularPicture } from '../pictures/PathImage'
import { askParents } from '../popups/askParents'
import { showConfirmDialog } from '../popups/ConfirmDialog'
import { ScratchCard, type ScratchCardHandle } from '../scratch/ScratchCard'
import { ColourSlider, ImageThumbSlider } from '../sliders/Slider'
import { showToast } from '../toasts/toasts'
import { Controls } from './Controls'
import { Forms } from './Forms'
import { Lists } from './Lists'
import { Photo } from './Photo'
import { Results } from './Results'
import { Act, Sample } from './Sample'
import { Speaking } from './Speaking'

/** Every shared element in its states, for developers who build a screen. */
export default function ElementGallery() {
  return (
    <DesignCanvas className="elements">
      <header>
        <TapScaleButton label="返回" onTap={() => popCurrentPage()}>
          <img src="/assets/x/images/figmas/btn_back.png" alt="" width={120} />
        </TapScaleButton>
        <h1 style={textStyleForToken('大标题_粗', 'qswz&qipao')}>共用元件</h1>
      </header>
      <div className="shelf">
        <Notices />
        <WebPages />
        <Sounds />
        <Speaking />
        <Movements />
        <Sliders />
        <Pictures />
        <Tips />
        <Scratching />
        <Lists />
        <Results />
        <Controls />
        <Forms />
        <JimCalls />
        <Particles />
      </div>
    </DesignCanvas>
  )
}

/** The pages of a lesson that Jim leads: the first page of each kind, from which the others follow. */
const callPages = {
  图片: 'pic',
  动图: 'gif',
  标题: 'title',
  单词: 'card',
  刮一刮: 'scratch',
  点一点: 'click',
  短片: 'video',
  选一选: 'select',
  选图片: 'img',
  找一找: 'click_pic',
  判断: 'true_false',
  说单词: 'assess',
  说句子: 'assess_txt',
  对错: 'result',
  星星: 'lesson_end',
  信: 'report',
  礼物: 'gift',
  测试: 'test_result',
}

/**
 * The label becomes the button's text, while the kind is both the React key and the argument of
 * the route, so two labels must not share a kind. Tapping 单词, for example, pushes '/elements_call'
 * with 'card'.
 */
function JimCalls() {
  return (
    <Sample title="吉姆来电" wide>
      {Object.entries(callPages).map(([label, kind]) => (
        <Act key={kind} label={label} onTap={() => pushRouteByName('/elements_call', kind)} />
      ))}
    </Sample>
  )
}

function Notices() {
  // Plays a download of five seconds without fetching anything. The timer does not belong to the
  // component, so it runs to its end and closes the overlay even if the page is left meanwhile.
  const download = () => {
    const started = performance.now()
    // Showing the overlay hands back the function that ends it, which is kept for the last tick.
    const end = loadingOverlay.show()
    const progress = setInterval(() => {
      // Progress comes from the time passed and not from a count of ticks, so late ticks do not
      // stretch the five seconds: at 1000 ms it is 0.2. A last tick at 5100 ms gives 1.02, which
      // is cut to 1 before it is shown.
      const done = (performance.now() - started) / 5000
      loadingOverlay.applyProgress(Math.min(1, done))
      // The return stands after the progress is applied, so the overlay gets its full 1 before it
      // is ended.
      if (done < 1) return
      // Without this the ticks would go on, and end() would be called again every 200 ms.
      clearInterval(progress)
      end()
    }, 200)
  }
  // Two steps: request(2000) only makes a handler, and the mask is shown when that handler runs.
  // show() is called at once, and the function it returns is what the timer calls after ms to take
  // the mask away.
  const request = (ms: number) => () => setTimeout(loadingMask.show(), ms)
  return (
    <Sample title="提示与等待">
      <Act label="提示" onTap={() => showToast('请先选择内容')} />
      <Act label="断网" onTap={() => showToast('网络断开，等待网络恢复', { duration: 4000, picture: 'networkLost' })} />
      <Act label="请求" onTap={request(2000)} />
      <Act label="很慢的请求" onTap={request(60_000)} />
      <Act label="下载" onTap={download} />
      <Act
        label="提问"
        onTap={async () => showToast((await showConfirmDialog('要继续上次的冒险吗？')) ? '确认' : '取消')}
      />
      <Act label="通知" onTap={() => showConfirmDialog('学完前面的大冒险后开启', { isNotice: true })} />
      <Act
        label="家长"
        onTap={async () => {
          // A refusal shows nothing at all, so the toast is the sign that the question was passed.
          if (await askParents()) showToast('家长在这里')
        }}
      />
    </Sample>
  )
}

/** What a page from the web may ask of the app, and some of these pages. */
function WebPages() {
  // Built on the origin that the app itself runs from, so it follows the app to whichever host
  // serves it. All that comes after the # is fragment, the question mark too, and is not sent to
  // the server.
  const page = `${location.origin}/qyv-web/tvq/index.html#/pages/channels/index?`
  return (
    <Sample title="网页">
      <Act label="网页通道" onTap={() => pushRouteByName('/activities_center', page)} />
      <Act label="网页游戏" onTap={() => pushRouteByName('/story', {})} />
      <Act label="字体" onTap={() => pushRouteByName('/font_test')} />
    </Sample>
  )
}

function Sounds() {
  const sound = SoundEffectPlayer.instance
  // Read from the player once, at mounting. From then on this is a copy: muting done elsewhere
  // while the page is open does not change the label.
  const [muted, setMuted] = useState(sound.musicMuted)
  return (
    <Sample title="声音">
      <Act label="按钮" onTap={() => sound.playEffect('music/button.mp3')} />
      <Act label="答对" onTap={() => sound.playEffect('music/right.mp3')} />
      <Act label="没有" onTap={() => sound.playEffect('music/none.mp3', { onDone: () => showToast('没有这个声音') })} />
      <Act label="音乐" onTap={() => sound.playBackgroundMusic('assets/x/music/normal/2.mp3')} />
      <Act label="暂停" onTap={() => sound.pauseMusic()} />
      <Act label="继续" onTap={() => sound.resume()} />
      <Act
        label={muted ? '打开音乐' : '关闭音乐'}
        onTap={() => {
          // The old value of muted is also the wanted state of the music: when muted is true the
          // button offers to turn music on, and true is passed. The label flips at once, without
          // waiting for the switch to finish.
          void switchMusic(muted)
          setMuted(!muted)
        }}
      />
    </Sample>
  )
}

function Movements() {
  // One counter replays the movements in three ways. It is the active value of BounceScale,
  // WobbleShake and HoldPulse, and starts at 1 because 0 would count as inactive. Its parity picks
  // the phase of StampScale: 1 is START, 2 is END, 3 is START again. As the key of the two slides
  // it makes React mount them anew, so they begin from the start. PulseScale and SwingLoop do not
  // receive it.
  const [run, setRun] = useState(1)
  // One element can stand in all the movements, since React makes separate DOM nodes for each
  // place where it is used.
  const card = (
    <span className="card">
      <img src="/assets/x/images/toasts/notice.png" alt="" width={96} />
    </span>
  )
  // The names serve as captions and as React keys, so they must differ.
  const movements = {
    PulseScale: <PulseScale>{card}</PulseScale>,
    SwingLoop: <SwingLoop active>{card}</SwingLoop>,
    BounceScale: <BounceScale active={run}>{card}</BounceScale>,
    WobbleShake: <WobbleShake active={run}>{card}</WobbleShake>,
    HoldPulse: <HoldPulse active={run}>{card}</HoldPulse>,
    StampScale: <StampScale phase={run % 2 ? 'START' : 'END'}>{card}</StampScale>,
    SlideIn: (
      <CustomAnimSlideIn key={run} active index={0}>
        {card}
      </CustomAnimSlideIn>
    ),
    SlideOut: (
      <SlideOutFade key={run} active index={1}>
        {card}
      </SlideOutFade>
    ),
  }
  return (
    <Sample title="动作" wide>
      {Object.entries(movements).map(([name, moving]) => (
        <figure key={name}>
          {moving}
          <figcaption>{name}</figcaption>
        </figure>
      ))}
      <Act label="再来" onTap={() => setRun(run + 1)} />
    </Sample>
  )
}

function Sliders() {
  // Shared by all the sliders, so the title tells the value last reported by any of them. It
  // starts at 0.6 to agree with the first slider, the only one that also reports while it is
  // dragged. Rounding hides floating-point remains: 0.29 * 100 is slightly under 29 and still
  // reads 29%.
  const [value, setValue] = useState(0.6)
  return (
    <Sample title={`滑块 ${Math.round(value * 100)}%`}>
      <div className="tall">
        <ColourSlider size={60} initialValue={0.6} label="音量" onChanged={setValue} onChangeEnd={setValue} />
        <ColourSlider size={60} initialValue={0.4} label="音量" enabled={false} onChangeEnd={setValue} />
        <ImageThumbSlider size={90} initialValue={0.3} label="语速" image="btn_back" onChangeEnd={setValue} />
        <ImageThumbSlider
          size={90}
          initialValue={0.3}
          label="语速"
          image="btn_back"
          enabled={false}
          onChangeEnd={setValue}
        />
      </div>
    </Sample>
  )
}

function Pictures() {
  // The samples come in pairs, a usual case and an edge case: a circle without a path and one
  // whose host can never resolve, since .invalid is a reserved ending; then a long and a short
  // text in the same room of 400.
  const style = textStyleForToken('中标题_粗', 'text/brown')
  return (
    <Sample title="图片与文字">
      <CircularPicture size={160} />
      <CircularPicture size={160} path="https://missing.invalid/face.png" />
      <MarqueeFitText room={400} style={style} text="Unit 4 Can I have a kite and a ball?" />
      <MarqueeFitText room={400} style={style} text="Unit 4" />
      <div className="place photo-place">
        <Photo />
      </div>
      <div className="masked">
        <CutoutMask clear={{ x: 60, y: 40, width: 180, height: 100 }} colour="rgb(0 0 0 / 60%)" />
      </div>
    </Sample>
  )
}

/** The signs without words that tell the child to speak, or to tap. */
function Tips() {
  // Folder and file bear the same name, so 'voice' gives assets/x/spine/voice/voice.
  return (
    <Sample title="提示动作">
      {['voice', 'tooltip'].map(tip => (
        <div key={tip} className="place">
          <SkeletonCharacterView skeleton={`assets/x/spine/${tip}/${tip}`} skin="otter" animation="stand" />
        </div>
      ))}
    </Sample>
  )
}

function Scratching() {
  // Already on a scale to 100, unlike the sliders' values, so the title only rounds it.
  const [percent, setPercent] = useState(0)
  // Revealing is a command and not a state, so it goes through the card's handle. While no card is
  // mounted the handle is null and the tap does nothing.
  const card = useRef<ScratchCardHandle>(null)
  return (
    <Sample title={`刮刮卡 ${Math.round(percent)}%`}>
      <ScratchCard ref={card} cover="#d9d9d9" revealMs={500} onProgress={setPercent}>
        <span className="card large">
          <img src="/assets/x/images/toasts/notice.png" alt="" width={200} />
        </span>
      </ScratchCard>
      <Act label="揭开" onTap={() => card.current?.reveal(500)} />
    </Sample>
  )
}

function Particles() {
  return (
    <Sample title="背景" wide>
      {[1, 2, 3, 4, 5].map(type => (
        <div key={type} className="sky">
          <HomeBackgroundEffect type={type} />
        </div>
      ))}
    </Sample>
  )
}
