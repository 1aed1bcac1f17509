import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { DesignColorTable } from '../src/layout/model/designColours'
import { DesignTextStyleTable } from '../src/layout/model/designTextStyles'
import { normaliseNodeName } from '../src/layout/model/nodeNames'
import { readLayoutNode } from '../src/layout/model/readLayoutNode'
import { colors } from './art'
import { allLayouts as layouts } from './buildLayouts'
import { type NodeJson, textStyles, tokens } from './kit'
import { pictures } from './pictures'

const drawn = new Set(
  [...pictures, ...layouts.flatMap(({ root, pictures }) => [...root.pictures, ...pictures])].map(({ path }) => path),
)

function* nodesOf(json: NodeJson): Generator<NodeJson> {
  yield json
  for (const child of json.children ?? []) yield* nodesOf(child)
}

/** The pictures of a layout: the layout engine shows nodes with these names, in small letters, and "bg" fills as pictures. */
function picturesOf({ name, styles }: NodeJson): string[] {
  const picture =
    typeof name === 'string' && /^(?:comp_)?((?:img_|image_|btn_(?!.*[\u4e00-\u9fff])).+)$/.exec(name.toLowerCase())
  const fill = /"fill":"bg1?\/([^"]+)/.exec(JSON.stringify(styles) ?? '')
  return [
    ...(picture ? [`assets/x/images/figmas/${picture[1]}.png`] : []),
    ...(fill ? [`assets/x/images/bg/${fill[1]}.webp`] : []),
  ]
}

test.each(layouts.map(layout => [layout.file, layout] as const))(
  '%s can be read, all it shows is drawn, and the code finds each name once',
  (_, { root }) => {
    readLayoutNode(root.json)
    const names = [...nodesOf(root.json)].flatMap(({ name }) =>
      typeof name === 'string' ? normaliseNodeName(name) : [],
    )
    const filled = names.filter(name => !name.startsWith('img_'))
    expect(filled).toEqual([...new Set(filled)])
    expect([...nodesOf(root.json)].flatMap(picturesOf).filter(path => !drawn.has(path))).toEqual([])
  },
)

test.each(['index.html', 'public/too-old.html'])('all that %s shows is drawn', file => {
  const shown = [...readFileSync(file, 'utf8').matchAll(/\/(assets\/[\w/-]+\.(?:webp|png))/g)].map(
    ([, path = '']) => path,
  )
  expect(shown.length).toBeGreaterThan(0)
  expect(shown.filter(path => !drawn.has(path))).toEqual([])
})

test('two layouts never share a file', () => {
  const files = layouts.map(({ file }) => file)
  expect(files).toEqual([...new Set(files)])
})

test('colours and text styles are those that the app shows under these names', () => {
  const shown = Object.entries(tokens).map(([name, token]) => [
    name,
    `#${DesignColorTable[token]?.toString(16).slice(2)}`,
  ])
  expect(Object.fromEntries(shown)).toEqual(
    Object.fromEntries(shown.map(([name = '']) => [name, colors[name as keyof typeof colors].toLowerCase()])),
  )
  for (const [name, { size, weight, line }] of Object.entries(textStyles))
    expect(DesignTextStyleTable[name], name).toMatchObject({ size, weight, lineHeight: line })
})
