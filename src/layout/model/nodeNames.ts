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
  private readonly takenNames = new Set<string>()
  private readonly last = new Map<string, { name: string; count: number }>()

  unique(name: string): string {
    const latest = this.last.get(name) ?? { name, count: 0 }
    while (this.takenNames.has(latest.name)) {
      latest.count++
      latest.name += `(${latest.count})`
    }
    this.takenNames.add(latest.name)
    this.last.set(name, latest)
    return latest.name
  }
}
