import type { Kind, Layout } from '../../design/kit'
import type * as layouts from '../../design/layouts'
import type { GuideSpec, NodePicture, NodeTapHandler, ReplacementBuilder } from './model/LayoutNode'

type AnyLayout = (typeof layouts)[keyof typeof layouts]

/** What the code can do with each node of a layout, by its name. */
type Nodes<Names extends string> = {
  [One in Names as One extends `${infer Name}: ${Kind}` ? Name : One]: One extends `${string}: ${infer By}`
    ? By
    : 'plain'
}
type Layouts = { [One in AnyLayout as One['file']]: One extends Layout<string, infer Names> ? Nodes<Names> : never }
type Sizes = { [One in AnyLayout as One['size'] extends undefined ? never : One['file']]: One['size'] }

/** The layouts of `design/layouts`, by the names of their files. */
export type LayoutName = keyof Layouts
/** Cards, rows and panels, which have a size of their own. */
export type PartName = keyof Sizes
export type PartSize<Name extends PartName> = Sizes[Name]

export type NodeName<Name extends LayoutName> = keyof Layouts[Name] & string
type NodeOf<Name extends LayoutName, By extends Kind> = {
  [One in NodeName<Name>]: Layouts[Name][One] extends By ? One : never
}[NodeName<Name>]

/** What a screen can tie to the nodes of a layout: see `NodeBindings`. */
export interface Bindings<Name extends LayoutName> {
  taps?: { [One in NodeName<Name> | `${NodeName<Name>}~noAction`]?: NodeTapHandler }
  texts?: { [One in NodeOf<Name, 'text'>]?: string | number }
  shown?: { [One in NodeName<Name>]?: boolean }
  pictures?: { [One in NodeOf<Name, 'picture'>]?: NodePicture }
  progress?: { [One in NodeOf<Name, 'progress'>]?: number }
  nodes?: { [One in NodeName<Name>]?: ReplacementBuilder }
  fills?: { [One in NodeName<Name>]?: string }
  guides?: { [One in NodeName<Name>]?: GuideSpec }
}

/** Also refuses names that a layout doesn't have where the object was made elsewhere, which the compiler allows otherwise. */
export type OnlyKnown<Name extends LayoutName, Given extends Bindings<Name>, Others> = {
  [By in keyof Given]: By extends keyof Bindings<Name>
    ? Given[By] & Without<Strangers<Given[By], Bindings<Name>[By]>>
    : Without<Exclude<By, keyof Others>>
}
type Strangers<Given, Known> = Exclude<keyof Given, keyof NonNullable<Known>>
type Without<Names extends PropertyKey> = [Names] extends [never] ? unknown : { [One in Names]: NotInLayout<One> }
interface NotInLayout<Name> {
  noSuchName: Name
}
