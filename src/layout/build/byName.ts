/** Bindings for several nodes whose names follow a rule: `byName([1, 2, 3], place => [`star_${place}`, place <= won])`. */
export function byName<const Item, const Name extends string, Value>(
  items: readonly Item[],
  entry: (item: Item) => readonly [Name, Value],
): { [One in Name]?: Value } {
  const named: { [One in Name]?: Value } = {}
  for (const item of items) {
    const [name, value] = entry(item)
    named[name] = value
  }
  return named
}
