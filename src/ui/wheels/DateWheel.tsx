/*
 * Shows a day as three wheels and hands the parent a whole new day when one is turned; the parent
 * holds the state. The lists come from choicesFor, so they change with the day.
 */
import { choicesFor, type Day, turnedTo } from './dates'
import { Wheel } from './Wheel'

interface DateWheelProps {
  day: Day
  latest: Day
  onTurned: (day: Day) => void
}

/** A date with three wheels: year, month and day. */
export function DateWheel({ day, latest, onTurned }: DateWheelProps) {
  const { years, months, days } = choicesFor(day, latest)
  // Wheels speak in indexes, so the index is turned back into a number here.
  const wheel = (label: string, unit: string, part: keyof Day, values: number[]) => (
    <Wheel
      label={label}
      unit={unit}
      values={values.map(String)}
      chosen={values.indexOf(day[part])}
      onChosen={index => onTurned(turnedTo(day, { [part]: values[index] }, latest))}
    />
  )
  return (
    <div className="date-wheel">
      {wheel('年份', '年', 'year', years)}
      {wheel('月份', '月', 'month', months)}
      {wheel('日期', '日', 'day', days)}
    </div>
  )
}
