import { LayoutScreen } from '@/layout'

/** The page for a location that isn't drawn yet: Moq still builds the way there. */
export default function PageNotYet({ args: { path, leave } }: { args: { path: string; leave: () => void } }) {
  return (
    <main style={{ height: '100%' }}>
      <LayoutScreen layout="notYet" fit="fitHeight" texts={{ more: path }} taps={{ btn_back: leave, act: leave }} />
    </main>
  )
}
