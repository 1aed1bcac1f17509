/** The first tap may have filled the screen, and the page takes its new size a moment later. Gives the function that ends it. */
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
