import './library.css'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { byName, LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { PictureBookItem } from '../readingApi'
import { isOpen } from '../readingState'
import { Library } from './Library'
import { badgeOf } from './libraryRules'

const levels = [1, 2, 3, 4, 5] as const
/** The beads stand beside the shelves. */
const side = 190
const bindings = 6

const LibraryScreen = ({ state }: { state: Library }) => {
  const leave = useWayBack()
  const card = usePartSize('compBook')
  return (
    <LayoutScreen
      layout="library"
      fit="fitHeight"
      nodes={{
        shelves: ({ width }) => (
          <div className="library-shelves" style={{ left: side }}>
            <DrawnList
              part="compBook"
              items={state.items}
              row={(book, index) => <Book {...{ state, book, index }} />}
              columns={columnsIn(width - side, card, 0)}
              gap={0}
              shownFirst={state.from}
              onShown={state.see}
            />
          </div>
        ),
      }}
      shown={{
        ...byName(levels, level => [`here_${level}`, level === state.level]),
        here_special: state.shelf === 'special',
      }}
      taps={{
        btn_back: leave,
        ...byName(levels, level => [`level_${level}`, () => state.goToLevel(level)]),
        special: state.goToSpecial,
      }}
    />
  )
}

const Book = observer(({ state, book, index }: { state: Library; book: PictureBookItem; index: number }) => {
  const stack = useContext(PageStackContext)
  const open = isOpen(book)
  const isCurrent = state.current === book
  const progress = book.stuPictureBook?.progress ?? 0
  const badge = open && !isCurrent ? badgeOf(progress) : undefined
  return (
    <LayoutScreen
      layout="compBook"
      texts={{ title: book.name, percent: `${progress}%` }}
      pictures={{
        img_binding: `img_binding_${index % bindings}`,
        img_boy: serverConfig.resourceSourceUrl + book.coverImageUri,
      }}
      shown={{
        new: badge === 'new',
        reading: badge === 'reading',
        done: open && badgeOf(progress) === 'done',
        locked: !open,
        current: isCurrent,
        play: isCurrent,
      }}
      taps={{ compBook: () => stack && state.open(book, stack) }}
    />
  )
})

export default screen(Library, LibraryScreen)
