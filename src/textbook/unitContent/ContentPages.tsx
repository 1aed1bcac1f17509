import { observer } from 'mobx-react-lite'
import { LayoutScreen } from '@/layout'
import { pageLabel } from '../bookRules'
import type { ContentChoice } from './ContentChoice'

interface ContentPagesProps {
  choice: ContentChoice
  /** Whether a tap on a page leaves only that page chosen. */
  onePage?: boolean
  /** Whether each text has a mark of its own, even where two begin on one page. */
  apart?: boolean
}

/** The contents that can be chosen, page by page as in the book. A second tap removes a choice. */
export const ContentPages = observer(({ choice, onePage, apart }: ContentPagesProps) => (
  <div className="content-pages">
    {(apart ? choice.pages.flatMap(textByText) : choice.pages).map(({ page, indexes }) => (
      <section key={indexes[0]}>
        <div className="tiles">
          {indexes.map(index => (
            <Tile key={index} choice={choice} index={index} />
          ))}
        </div>
        <PageMark choice={choice} page={page} indexes={indexes} onePage={onePage} />
      </section>
    ))}
  </div>
))

const textByText = ({ page, indexes }: ContentChoice['pages'][number]) =>
  indexes.map(index => ({ page, indexes: [index] }))

const longestOnTile = 10

const Tile = observer(({ choice, index }: ContentPagesProps & { index: number }) => {
  const { word, title = '' } = choice.contents[index] ?? {}
  const chosen = choice.has(index)
  const toggle = () => choice.toggleItem(index)
  const text = word ?? title
  return word && word.length <= longestOnTile && !word.includes(' ') ? (
    <div className="word-tile">
      <LayoutScreen layout="compTextScaled" texts={{ text }} shown={{ chosen }} taps={{ compTextScaled: toggle }} />
    </div>
  ) : (
    <div className="text-tile">
      <LayoutScreen layout="compText" texts={{ text }} shown={{ chosen }} taps={{ compText: toggle }} />
    </div>
  )
})

const PageMark = observer(
  ({ choice, page, indexes, onePage }: ContentPagesProps & { page: string; indexes: number[] }) => (
    <div className="page-mark">
      <LayoutScreen
        layout="compCheck"
        texts={{ P2: pageLabel(page) }}
        shown={{ checked: indexes.every(choice.has) }}
        taps={{ compCheck: () => choice.togglePage(indexes, { alone: onePage }) }}
      />
    </div>
  ),
)
