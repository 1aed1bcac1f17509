import { goToRoute } from '@/core/routes/mainRouter'
import { LayoutScreen } from '@/layout'

/** The first page finds out where home is: with the courses, or at the sign-in. */
const goHome = () => goToRoute('/privacy_page')

/** The page for a location that leads nowhere: Moq stands before an empty signpost. */
export default function RouteErrorPage({ args: { words, leave } }: { args: { words: string; leave: () => void } }) {
  return (
    <main style={{ height: '100%' }}>
      <LayoutScreen layout="unknownPage" fit="fitHeight" texts={{ words }} taps={{ btn_back: leave, act: goHome }} />
    </main>
  )
}
