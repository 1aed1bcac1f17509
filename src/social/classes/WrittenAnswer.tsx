/*
 * Shares the text and focus of a one-field page between its state and its input. AnswerField reads
 * both from a WrittenAnswer and reports changes through type and write, so a subclass adds only
 * what happens with the answer.
 */
import { observer } from 'mobx-react-lite'
import type { InputHTMLAttributes } from 'react'
import { ScreenState } from '@/core/screens/ScreenState'
import { TextField } from '@/ui/fields/TextField'

/** A page with one field, such as the number of the class or a name. */
export abstract class WrittenAnswer extends ScreenState {
  text = ''
  writing = false

  type(text: string): void {
    this.text = text
  }

  write(writing: boolean): void {
    this.writing = writing
  }
}

interface AnswerFieldProps
  extends Pick<InputHTMLAttributes<HTMLInputElement>, 'inputMode' | 'placeholder' | 'maxLength'> {
  state: WrittenAnswer
  label: string
}

/**
 * The look is spread first, so the properties below it win over it. Enter only ends the writing;
 * it doesn't submit the answer.
 */
export const AnswerField = observer(({ state, ...look }: AnswerFieldProps) => (
  <TextField
    {...look}
    autoComplete="off"
    enterKeyHint="done"
    style={{ textAlign: 'center' }}
    value={state.text}
    onChange={state.type}
    focused={state.writing}
    onFocused={state.write}
    onEnter={() => state.write(false)}
  />
))
