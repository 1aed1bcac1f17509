/** The folder and the name in a path: "/Preview/12" and "otter.webp" in "/Preview/12/otter.webp". */
export function splitPath(path: string): { folder: string; name: string } {
  const lastSlash = path.lastIndexOf('/')
  return { folder: path.slice(0, lastSlash), name: path.slice(lastSlash + 1) }
}
