import { beforeEach, expect, test, vi } from 'vitest'
import { setClock } from '@/platform/clock'
import { files } from '@/platform/files'
import { provideNotices } from '../notices'
import { serverConfig } from '../startup/serverConfig'
import { downloadResource } from './downloadResource'
import { pathOnHost, rankResourceHosts, resetResourceBaseUrl } from './resourceHosts'

const download = vi.spyOn(files, 'download')
const notices: string[] = []
let now = 1e12
setClock({ now: () => now })
provideNotices({
  toast: text => {
    notices.push(text)
    return () => {}
  },
})

beforeEach(() => {
  notices.length = 0
  download.mockReset()
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.startsWith('dead/')) throw new TypeError('unreachable')
    if (address.startsWith('slow/')) {
      await new Promise(resolve => setTimeout(resolve))
      now += 100
    }
    return new Response('', { status: address.startsWith('empty/') ? 404 : 200 })
  })
})

test('the fastest host comes first, those without an answer last', async () => {
  expect(await rankResourceHosts(['dead/', 'slow/', 'fast/'], 'a.png')).toEqual(['fast/', 'slow/', 'dead/'])
  expect((await rankResourceHosts(['empty/', 'fast/'], 'a.png'))[0]).toBe('fast/')
})

test('without a host the parent is told', async () => {
  expect(await rankResourceHosts([], 'a.png')).toEqual([])
  expect(notices).toEqual(['无法链接资源服务器,请检查网络'])
})

test.each([
  ['https://files.some.com/a/b.png', 'a/b.png'],
  ['http://localhost:80/a/b.png?v=1', 'a/b.png?v=1'],
  ['/a/b.png', 'a/b.png'],
])('%s lies on every host as %s', (address, path) => {
  expect(pathOnHost(address)).toBe(path)
})

test('whatever goes wrong with one host, the next is asked', async () => {
  serverConfig.resourceHosts = ['fast/', 'slow/', 'dead/']
  const file = { resource: 'a/b.png', folder: 'Book/65', fileName: 'a/b.png' }
  const addresses = () => download.mock.calls.splice(0).map(([address]) => address)

  download.mockImplementation(async address => {
    if (!address.startsWith('slow/')) throw new Error(`${address}: 404`)
  })
  await downloadResource(file)
  expect(download.mock.calls[0]?.[1]).toBe('/files/Book/65/b.png')
  expect(addresses()).toEqual(['fast/a/b.png', 'slow/a/b.png'])
  await downloadResource(file)
  expect(addresses()).toEqual(['slow/a/b.png'])
  resetResourceBaseUrl()

  download.mockImplementation(async address => {
    throw new Error(address)
  })
  await expect(downloadResource(file)).rejects.toThrow('dead/a/b.png')
  expect(addresses()).toHaveLength(3)

  download.mockRejectedValue(Object.assign(new Error(), { name: 'QuotaExceededError' }))
  await expect(downloadResource(file)).rejects.toThrow()
  expect(addresses()).toHaveLength(1)
  await expect(downloadResource({ ...file, fileName: 'a/..' })).rejects.toThrow('names no file')
  expect(addresses()).toHaveLength(0)
})
