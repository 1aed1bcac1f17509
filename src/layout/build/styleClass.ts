const names = new Map<string, string>()
let sheet: CSSStyleSheet | null | undefined

/**
 * A class with these declarations. Nodes that look alike share one, and a layout that is shown again brings nothing new:
 * this takes half the time of writing the same styles onto each element.
 */
export function styleClass(declarations: string): string {
  const known = names.get(declarations)
  if (known) return known
  const name = `n${names.size.toString(36)}`
  names.set(declarations, name)
  addRule(`.${name}{${declarations}}`)
  return name
}

export function addRule(rule: string): void {
  sheet ??= globalThis.document?.head.appendChild(document.createElement('style')).sheet
  sheet?.insertRule(rule, sheet.cssRules.length)
}

/** The declarations of all these classes, for whoever has to change them. */
export function classStyles(): CSSStyleDeclaration[] {
  return [...(sheet?.cssRules ?? [])].flatMap(rule => (rule instanceof CSSStyleRule ? rule.style : []))
}
