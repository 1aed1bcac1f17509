/** How long the app waits for a chosen photo after the parent has come back to it, in milliseconds. */
const photoMs = 2000

/** Lets the parent choose a photo; undefined where none was chosen. */
export function pickImageFromGallery(): Promise<File | undefined> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  return new Promise(resolve => {
    const giveNothing = () => resolve(undefined)
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = giveNothing
    // Web views before 113 don't report that no photo was chosen.
    addEventListener('focus', () => setTimeout(giveNothing, photoMs), { once: true })
    input.click()
  })
}
