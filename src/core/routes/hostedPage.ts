/** The location for a game, by its build's name. A "book" is no hosted game: the app reads it itself. */
export function hostedPage(args: { path: string; query: string }): { path: string; args: unknown } {
  if (args.path === 'book') {
    const query = new URLSearchParams(args.query)
    const pictureBookId = Number(query.get('bookId')) || undefined
    const stuBookId = Number(query.get('stuBookId')) || undefined
    if (pictureBookId) return { path: '/bookContentPage', args: { pictureBookId, stuBookId } }
  }
  return { path: '/storyPage', args }
}
