import './backButtonPage.css'
import { type ReactNode, useState } from 'react'
import { BackButton } from './TitleBar'

interface Entry {
  name: string
  /** How it looks in the row of entries. */
  tab: (chosen: boolean) => ReactNode
  page: ReactNode
}

/** Pages side by side, with a row of entries above them. */
export function BackButtonPage({ entries }: { entries: readonly Entry[] }) {
  const [chosen, setChosen] = useState(0)
  return (
    <div className="paged">
      <header>
        <BackButton width={124} />
        <div role="tablist">
          {entries.map(({ name, tab }, index) => (
            <button
              key={name}
              type="button"
              role="tab"
              className="bare"
              aria-label={name}
              aria-selected={index === chosen}
              onClick={() => setChosen(index)}
            >
              {tab(index === chosen)}
            </button>
          ))}
        </div>
      </header>
      <div className="pages" style={{ translate: `${-100 * chosen}%` }}>
        {entries.map(({ name, page }, index) => (
          <div key={name} role="tabpanel" inert={index !== chosen}>
            {page}
          </div>
        ))}
      </div>
    </div>
  )
}
