/**
 * Calls back a moment after the window has changed its size, as it does when the first tap fills the screen. Gives the
 * function that ends it.
 */
export function watchSize(follow: () => void): () => void {
  let following: ReturnType<typeof setTimeout>
  const resized = () => {
    clearTimeout(following)
    following = setTimeout(follow, 300)
  }
  addEventListener('resize', resized)
  return () => {
    clearTimeout(following)
    removeEventListener('resize', resized)
  }
}
