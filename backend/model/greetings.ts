const lunar = new Intl.DateTimeFormat('en-u-ca-chinese', {
  month: 'numeric',
  day: 'numeric',
  timeZone: 'Asia/Shanghai',
})
const solar = new Intl.DateTimeFormat('en', { month: 'numeric', day: 'numeric', timeZone: 'Asia/Shanghai' })

/** The name of the poster for a day; nothing where it is no festival. */
export function greetingOn(time: number): string | undefined {
  if (lunar.format(time) === '1/1') return 'new-year'
  if (lunar.format(time) === '8/15') return 'moon'
  return solar.format(time) === '6/1' ? 'children' : undefined
}
