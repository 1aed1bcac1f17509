import { observer } from 'mobx-react-lite'
import { TextField } from '@/ui/fields/TextField'
import type { NameQuestion } from './NameQuestion'

export const NameField = observer(({ state, onBadge }: { state: NameQuestion; onBadge?: boolean }) => (
  <TextField
    label="英文名"
    placeholder={onBadge ? '' : '写一个英文名'}
    className={onBadge ? 'unframed on-badge' : undefined}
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
