/** The part of the window's height below which the keyboard must be open: no bar of the browser takes as much. */
const leftByKeyboard = 0.8
/** The room between the field and the keyboard, as a part of the height: errors about the text are shown there. */
const roomBelow = 0.16

let writtenIn: HTMLElement | undefined
/** The size of the window without the keyboard; its height is 0 while nothing is written. */
let full = { width: 0, height: 0 }
let moved: HTMLElement | undefined

/** The size of the window, as it is without the keyboard. */
export const wholeWindow = () => (full.height ? full : { width: innerWidth, height: innerHeight })

/**
 * Keeps a field in sight while it is written in. The keyboard covers half of the screen, and on some devices it makes
 * the window lower; screens keep their size all the same, and the page moves up as far as the field needs. Gives the
 * function that ends it.
 */
export function keepInSight(field: HTMLElement): () => void {
  if (!full.height) {
    full = { width: innerWidth, height: innerHeight }
    addEventListener('resize', makeRoom)
    visualViewport?.addEventListener('resize', makeRoom)
    visualViewport?.addEventListener('scroll', makeRoom)
  }
  writtenIn = field
  makeRoom()
  return () => {
    if (writtenIn !== field) return
    writtenIn = undefined
    // The keyboard may stay, as another field may take over.
    setTimeout(makeRoom)
  }
}

function makeRoom(): void {
  // A window of another width is a new one: the tablet was turned, or shares its screen with another app.
  full = { width: innerWidth, height: innerWidth === full.width ? Math.max(full.height, innerHeight) : innerHeight }
  const { height, offsetTop } = visualViewport ?? { height: innerHeight, offsetTop: 0 }
  const covered = height < full.height * leftByKeyboard
  keepSize(covered)
  movePage(covered ? offsetTop + height : undefined)
  if (covered || writtenIn) return
  full = { width: 0, height: 0 }
  removeEventListener('resize', makeRoom)
  visualViewport?.removeEventListener('resize', makeRoom)
  visualViewport?.removeEventListener('scroll', makeRoom)
}

function keepSize(covered: boolean): void {
  const app = document.getElementById('app')?.style
  const root = document.documentElement.style
  const height = covered ? `${full.height}px` : ''
  app?.setProperty('height', height)
  root.setProperty('--height', height)
}

function movePage(keyboardAt: number | undefined): void {
  const page = writtenIn?.closest<HTMLElement>('.page, .popup') ?? undefined
  if (moved !== page) moved?.style.removeProperty('translate')
  moved = page
  if (!writtenIn || !page) return
  const shift = -Number.parseFloat(page.style.translate.split(' ')[1] ?? '0')
  const below = writtenIn.getBoundingClientRect().bottom + shift + full.height * roomBelow
  const needed = keyboardAt === undefined ? 0 : Math.max(0, below - keyboardAt)
  page.style.translate = needed ? `0 ${-needed}px` : ''
}
