import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { QrCode } from './QrCode'

test('Chinese and long addresses fit into a code', () => {
  const modulesOf = (content: string) =>
    renderToStaticMarkup(<QrCode content={content} />).match(/viewBox="-2 -2 (\d+)/)?.[1]
  expect(Number(modulesOf('你好你好你好'))).toBe(29)
  expect(Number(modulesOf(`https://example.test/?from=${'x'.repeat(400)}`))).toBeGreaterThan(60)
})
