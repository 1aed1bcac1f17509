/** How long after the parent's return a chosen photo may still come. */
const photoMs = 2000

/** One of the parent's photos; nothing where none was chosen. */
export function pickPhoto(): Promise<File | undefined> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept: 'image/*' })
  return new Promise(resolve => {
    const giveNothing = () => resolve(undefined)
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = giveNothing
    // Web views before 113 don't report that no photo was chosen.
    addEventListener('focus', () => setTimeout(giveNothing, photoMs), { once: true })
    input.click()
  })
}
