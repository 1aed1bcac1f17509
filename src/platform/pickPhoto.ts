/** So soon after the parent is back, a chosen photo has come. */
const photoMs = 2000

/** One of the parent's photos; nothing where none was chosen. */
export function pickPhoto(): Promise<File | undefined> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept: 'image/*' })
  return new Promise(resolve => {
    const giveNothing = () => resolve(undefined)
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = giveNothing
    // Web views before 113 say nothing of a parent who chose none.
    addEventListener('focus', () => setTimeout(giveNothing, photoMs), { once: true })
    input.click()
  })
}
