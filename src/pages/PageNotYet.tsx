import { LayoutScreen } from '@/layout'

/** Moq still builds the way to this place. */
export default function PageNotYet({ args: { path, leave } }: { args: { path: string; leave: () => void } }) {
  return (
    <main style={{ height: '100%' }}>
      <LayoutScreen layout="notYet" fit="fitHeight" texts={{ more: path }} taps={{ btn_back: leave, act: leave }} />
    </main>
  )
}
