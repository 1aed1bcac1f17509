import { LayoutScreen } from '../build/LayoutScreen'
import type { LayoutName, NodeName, PartName, PartSize } from '../layoutNames'

// Mistakes that the compiler finds, for the compiler alone: where one of them passes, `npm run types` fails here.

const tap = () => {}
const close = { close: tap }
const closee = { close: tap, closee: tap }
const named: Record<string, () => void> = close

export const mistakes = (
  <>
    {/* @ts-expect-error no such layout */}
    <LayoutScreen layout="agreementt" />
    {/* @ts-expect-error a misspelt name */}
    <LayoutScreen layout="agreement" taps={{ close: tap, closee: tap }} />
    {/* @ts-expect-error … in an object that was made elsewhere */}
    <LayoutScreen layout="agreement" taps={closee} />
    {/* @ts-expect-error … or may be, among names that nobody knows */}
    <LayoutScreen layout="agreement" taps={named} />
    {/* @ts-expect-error words for what isn't a text */}
    <LayoutScreen layout="agreement" texts={{ title: '用户协议', words: '…' }} />
    {/* @ts-expect-error a text can't be exchanged as a picture */}
    <LayoutScreen layout="BasicLevelInfos" pictures={{ percent: 'img_star1' }} />
    {/* @ts-expect-error only a bar shows progress */}
    <LayoutScreen layout="BasicLevelInfos" progress={{ compLevelGroups: 0.5 }} />
    {/* @ts-expect-error shown or not, no third way */}
    <LayoutScreen layout="agreement" shown={{ close: 'hide' }} />
    {/* @ts-expect-error no such binding */}
    <LayoutScreen layout="agreement" taps={close} text={{ title: '用户协议' }} />
  </>
)

// @ts-expect-error a list takes the size of its rows from their layout: a page has none
export const row: PartName = 'agreement'

/** Layouts whose names or sizes got lost on the way, so that anything would do: a helper without `const` before them. */
type Nameless = { [Layout in LayoutName]: string extends NodeName<Layout> ? Layout : never }[LayoutName]
type Sizeless = { [Part in PartName]: number extends PartSize<Part>['width' | 'height'] ? Part : never }[PartName]
export const lost = (layout: Nameless | Sizeless): never => layout
