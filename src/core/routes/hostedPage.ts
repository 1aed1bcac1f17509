/** The location for a game, by its build's name. A "book" is no hosted game: the app reads it itself. */
export function hostedPage<Args extends { path: string; query: string }>(args: Args) {
  const bookId = args.path === 'book' ? new URLSearchParams(args.query).get('bookId') : null
  return bookId ? { path: '/bookContentPage', args: { pictureBookId: Number(bookId) } } : { path: '/storyPage', args }
}
