import './agreement.css'
import { useMemo } from 'react'
import { LayoutScreen } from '@/layout'

/** An agreement to read: its title on a plank, and the text on paper that scrolls. */
export function Agreement({ text, onClose }: { text: string; onClose: () => void }) {
  const [title = '', ...lines] = text.split('\n').filter(Boolean)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the lines are the text's
  const nodes = useMemo(() => ({ words: () => <div className="agreement">{lines.map(paragraph)}</div> }), [text])
  return (
    <LayoutScreen
      layout="agreement"
      fit="fitHeight"
      nodes={nodes}
      texts={{ title: title.replace('# ', '') }}
      taps={{ close: onClose }}
    />
  )
}

function paragraph(line: string) {
  const [, mark, words = line] = /^(##|-) (.*)/.exec(line) ?? []
  if (mark === '##') return <h2 key={line}>{words}</h2>
  return (
    <p key={line} className={mark ? 'point' : undefined}>
      {words}
    </p>
  )
}
