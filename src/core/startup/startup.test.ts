import { afterEach, expect, test, vi } from 'vitest'
import { display } from '@/platform/display'
import { setDebugLog } from '@/platform/log'
import { isRealOaid, partnerOf, videoSurfaceFor } from './environment'
import { fixDisplayAt60Hz } from './startApp'

afterEach(() => {
  vi.restoreAllMocks()
})

test.each([
  [[90, 120], '未在设备中找到 60Hz 模式'],
  [[90, 59.94, 60], '成功锁定刷新率为: '],
])('a display with %o Hz', async (rates, line) => {
  // Each id is the mode's place in the list, so `active` can serve as an index; 0 means that no
  // mode was set.
  const modes = [0, ...rates].map((refreshRate, id) => ({ id, width: id, height: id, refreshRate }))
  let active = 0
  const logged: string[] = []
  setDebugLog(text => logged.push(text))
  vi.spyOn(display, 'modes').mockResolvedValue(modes)
  vi.spyOn(display, 'setMode').mockImplementation(async id => {
    active = id
  })
  vi.spyOn(display, 'activeMode').mockImplementation(
    async () => modes[active] ?? { id: -1, width: 0, height: 0, refreshRate: 0 },
  )
  await fixDisplayAt60Hz()
  expect(logged.join()).toContain(line)
  // 59.94 rounds to 60 and stands before the exact 60, so the first match is id 2, not 3.
  expect(active).toBe(line.startsWith('成功') ? 2 : 0)
})

test.each([
  ['00000000-0000-0000-0000-000000000000', false],
  ['0', false],
  ['7', true],
  ['null', false],
  ['1a2b-3c', true],
])('identifier %s is real: %s', (oaid, real) => {
  expect(isRealOaid(oaid)).toBe(real)
})

// Each row overrides a few fields of `plain`; the last shows that the manufacturer alone doesn't
// decide.
test.each([
  [{ sdkLevel: 30 }, 'platformView'],
  [{ manufacturer: 'HUAWEI', hardware: 'Kirin990' }, 'platformView'],
  [{ hardware: 'rockchip' }, 'platformView'],
  [{ manufacturer: 'HUAWEI', hardware: 'qcom' }, 'textureView'],
])('video on %o', (device, surface) => {
  const plain = { model: 'PAD', systemVersion: '13', sdkLevel: 33, hardware: 'qcom', manufacturer: 'other' }
  expect(videoSurfaceFor({ ...plain, ...device })).toBe(surface)
})

test('only a launch by a partner names its device', () => {
  expect(partnerOf({ host: 'launch', params: { talDeviceSn: 'SN1' } })).toEqual({
    thirdDeviceId: 'SN1',
    thirdUserId: '',
  })
  expect(partnerOf({ host: 'open', params: { talDeviceSn: 'SN1' } })).toBeUndefined()
  expect(partnerOf('rubbish')).toBeUndefined()
})
