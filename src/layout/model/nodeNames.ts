/** The form in which node names are stored and compared: "Btn  Back" and "kind=Btn Back" are both "btn_back". */
export function normaliseNodeName(text: string): string {
  const name = text.includes('=') ? (text.split('=')[1] ?? '') : text
  return name.trim().toLowerCase().replace(/\s+/g, '_')
}

/**
 * The names given to the children of one node so far: a namesake gets "(1)" behind its name, the next "(1)(2)". The last
 * name given is kept for each, so that a thousand namesakes aren't compared with one another.
 */
export class SiblingNames {
  private readonly taken = new Set<string>()
  private readonly last = new Map<string, { name: string; count: number }>()

  unique(name: string): string {
    const given = this.last.get(name) ?? { name, count: 0 }
    while (this.taken.has(given.name)) {
      given.count++
      given.name += `(${given.count})`
    }
    this.taken.add(given.name)
    this.last.set(name, given)
    return given.name
  }
}
