/** Bindings for several nodes whose names follow a rule: `byName([1, 2, 3], star => [`star_${star}`, star <= won])`. */
export function byName<const Item, const Name extends string, Value>(
  items: readonly Item[],
  entry: (item: Item) => readonly [Name, Value],
): { [One in Name]?: Value } {
  const bindings: { [One in Name]?: Value } = {}
  for (const item of items) {
    const [name, value] = entry(item)
    bindings[name] = value
  }
  return bindings
}
