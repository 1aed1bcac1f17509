import { observer } from 'mobx-react-lite'
import { TextField } from '@/ui/fields/TextField'
import type { NameQuestion } from './NameQuestion'

/** The letter size on the badge, in design pixels: however long a name is, all of it has room. */
const sizeOnBadge = (name: string) => Math.min(180, 1500 / name.length)

export const NameField = observer(({ state, onBadge }: { state: NameQuestion; onBadge?: boolean }) => (
  <TextField
    label="英文名"
    placeholder={onBadge ? '' : '写一个英文名'}
    className={onBadge ? 'unframed on-badge' : undefined}
    style={onBadge ? { fontSize: sizeOnBadge(state.name) } : undefined}
    lang="en"
    autoCapitalize="words"
    autoComplete="off"
    spellCheck={false}
    enterKeyHint="done"
    value={state.name}
    onChange={state.type}
    focused={state.writing}
    onFocused={state.write}
    onEnter={() => state.write(false)}
  />
))
