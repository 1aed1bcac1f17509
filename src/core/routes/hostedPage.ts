/** The location for a game, by its build's name. A "book" is no hosted game: the app reads it itself. */
export function hostedPage<Args extends { path: string; query: string }>(args: Args) {
  const query = new URLSearchParams(args.path === 'book' ? args.query : '')
  const [pictureBookId, stuBookId] = ['bookId', 'stuBookId'].map(name => Number(query.get(name)) || undefined)
  return pictureBookId ? { path: '/bookContentPage', args: { pictureBookId, stuBookId } } : { path: '/storyPage', args }
}
