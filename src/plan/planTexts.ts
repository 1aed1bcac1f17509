/** The time until a distant aim, in years and months. */
export function formatYearsMonthsFromNow(days: number): string {
  const rest = days % 365
  // The days between the twelfth month and the end of the year belong to the next one.
  const years = Math.floor(days / 365) + (rest >= 360 ? 1 : 0)
  const months = rest >= 360 ? 0 : Math.floor(rest / 30)
  const text = (years ? `${years}年` : '') + (months ? `${months}个月` : '')
  return text ? `${text}后` : daysFromNow(rest)
}

export function formatWeeksFromNow(days: number): string {
  const weeks = Math.floor(days / 7)
  return weeks ? `${weeks}周后` : daysFromNow(days)
}

const daysFromNow = (days: number) => (days > 0 ? `${days}天后` : '0天')
