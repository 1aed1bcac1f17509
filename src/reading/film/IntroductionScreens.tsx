import './film.css'
import { useContext } from 'react'
import { legacyNavigateWithParams } from '@/core/routes/legacyRouter'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { useNeed } from '@/core/screens/Arriving'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { FilmPlayer } from '@/media/video/FilmPlayer'
import { VideoPlayerView } from '@/media/video/VideoPlayerView'

/** How long the child waits for the film, in milliseconds, until it can go on without it. */
const timeoutMs = 1500

/** The page with Moq's greeting, a film. After it, or where it can't be played, the sign-in goes on. */
class IntroVideoPage extends ScreenState {
  readonly player = this.holding(new FilmPlayer({ ended: () => this.leave(), failed: () => this.leave() }))
  private isOver = false
  /** True until the film's first picture is loaded: so long the page is hidden. */
  isComing = true

  constructor(readonly args: { btnText: string }) {
    super()
  }

  override start(): void {
    this.player.open('/assets/intro.mp4')
    this.after(timeoutMs, this.waitNoLonger)
  }

  override back(): boolean {
    this.leave()
    return true
  }

  private waitNoLonger(): void {
    this.isComing = false
  }

  /** Leaves the page, only once. After a sign-in the last picture stays until clouds have covered it. */
  leave(): void {
    if (this.isOver) return
    this.isOver = true
    this.waitNoLonger()
    this.player.pause()
    this.closePage()
  }
}

export const GreetingScreen = screen(IntroVideoPage, ({ state }) => {
  useNeed(state.isComing && !state.player.ready)
  return (
    <main className="film-page intro-film">
      <VideoPlayerView player={state.player} radius={0} />
      <LayoutScreen
        layout="videoContainer"
        fit="fitHeight"
        texts={{ '跳 过': state.args.btnText }}
        taps={{ 'Frame 11712793171~noAction': state.leave }}
      />
    </main>
  )
})

const films = ['video/tiny_varn_intro1.mp4', 'video/tiny_varn_intro.mp4', 'video/tiny_varn_intro2.mp4']
const cards = [0, 1, 2] as const

export function VideoIntroPage() {
  const stack = useContext(PageStackContext)
  const watch = async (param = '') =>
    stack && legacyNavigateWithParams(stack, '/audioPlayPage', { id: '0', param: `'${param}'` })
  return (
    <LayoutScreen
      layout="introFilms"
      fit="fitHeight"
      taps={{ btn_back: useWayBack(), ...byName(cards, at => [`film_${at}`, () => watch(films[at])]) }}
    />
  )
}
