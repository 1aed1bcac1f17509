/** The location for a game, by its build's name. A "book" is no hosted game: the app reads it itself. */
export function hostedPage(args: { path: string; query: string }): { path: string; args: unknown } {
  const pictureBookId = Number(new URLSearchParams(args.query).get('bookId'))
  if (args.path === 'book' && pictureBookId) return { path: '/bookContentPage', args: { pictureBookId } }
  return { path: '/storyPage', args }
}
