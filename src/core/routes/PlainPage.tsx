import './pages.css'

/** A top bar with a way back and one line: for what can't be shown otherwise. */
export function PlainPage({ title, text, leave }: { title: string; text: string; leave: () => void }) {
  return (
    <main className="plain-page">
      <header>
        <button type="button" aria-label="返回" onClick={leave}>
          ‹
        </button>
        <h1>{title}</h1>
      </header>
      <p>{text}</p>
    </main>
  )
}
