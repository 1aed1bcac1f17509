/** One of the parent's photos; nothing where none was chosen. */
export function pickPhoto(): Promise<File | undefined> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept: 'image/*' })
  return new Promise(resolve => {
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = () => resolve(undefined)
    input.click()
  })
}
