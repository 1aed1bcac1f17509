import { observer } from 'mobx-react-lite'
import { LayoutScreen } from '@/layout'
import type { ContentChoice } from './ContentChoice'

interface Shown {
  choice: ContentChoice
  /** Whether a tap on a page leaves only that page chosen. */
  onePage?: boolean
  /** Whether each text has a mark of its own, even where two begin on one page. */
  apart?: boolean
}

/** The contents that can be chosen, page by page as in the book. A second tap removes a choice. */
export const ContentPages = observer(({ choice, onePage, apart }: Shown) => (
  <div className="content-pages">
    {(apart ? choice.pages.flatMap(each) : choice.pages).map(({ page, places }) => (
      <section key={places[0]}>
        <div className="tiles">
          {places.map(place => (
            <Tile key={place} choice={choice} place={place} />
          ))}
        </div>
        <PageMark choice={choice} page={page} places={places} onePage={onePage} />
      </section>
    ))}
  </div>
))

const each = ({ page, places }: ContentChoice['pages'][number]) => places.map(place => ({ page, places: [place] }))

const longestOnTile = 10

const Tile = observer(({ choice, place }: Shown & { place: number }) => {
  const { word, title = '' } = choice.contents[place] ?? {}
  const chosen = choice.has(place)
  const toggle = () => choice.toggle(place)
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

const PageMark = observer(({ choice, page, places, onePage }: Shown & { page: string; places: number[] }) => (
  <div className="page-mark">
    <LayoutScreen
      layout="compCheck"
      texts={{ P2: page && `P${page}` }}
      shown={{ checked: places.every(choice.has) }}
      taps={{ compCheck: () => choice.togglePage(places, { alone: onePage }) }}
    />
  </div>
))
