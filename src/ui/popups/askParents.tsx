import { useState } from 'react'
import { byName, LayoutScreen } from '@/layout'
import { clock } from '@/platform/clock'
import { askOverPage } from './popups'

/** Asks for a parent, before anything that a child must not do alone. True once somebody has multiplied right. */
export const askParents = async (): Promise<boolean> =>
  (await askOverPage<boolean>(answer => <ParentsCheck answer={answer} />, { backCloses: true })) ?? false

const digits = ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9'] as const

/** A random factor from 6 to 9, whose products children learn last. */
const factor = () => 6 + Math.floor(clock.random() * 4)
const newTask = () => ({ one: factor(), other: factor() })

function ParentsCheck({ answer }: { answer: (isParent: boolean) => void }) {
  const [{ one, other }, setTask] = useState(newTask)
  const [typedDigits, setTypedDigits] = useState('')
  const [wrong, setWrong] = useState(false)

  const type = (digit: string) => {
    const text = typedDigits + digit
    const isWhole = text.length === `${one * other}`.length
    if (isWhole && Number(text) === one * other) return answer(true)
    setWrong(isWhole)
    setTypedDigits(isWhole ? '' : text)
    if (isWhole) setTask(newTask)
  }
  return (
    <LayoutScreen
      layout="parentsCheck"
      fit="fitHeight"
      texts={{ task: `${one} × ${other} =`, answer: typedDigits }}
      shown={{ wrong }}
      taps={{ close: () => answer(false), ...byName(digits, digit => [`key_${digit}`, () => type(digit)]) }}
    />
  )
}
