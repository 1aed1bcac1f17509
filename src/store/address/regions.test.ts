/*
 * Tests the region wheels on the real table of areas: what a turn does to the lower levels, and
 * whether a name leads back to its place.
 */
import { expect, test } from 'vitest'
import { choicesAt, firstPlace, nameOf, placeOf, type RegionPickResult, turnedTo } from './regions'

const provinceAt = (name: string) => choicesAt(firstPlace)[0]?.findIndex(province => province.name === name) ?? -1
/**
 * A name that isn't found becomes -1, for which turnedTo() returns the place unchanged.
 */
const turn = (place: RegionPickResult, level: number, name: string) =>
  turnedTo(place, level, choicesAt(place)[level]?.findIndex(region => region.name === name) ?? -1)

test('each wheel leads the lower ones to their first', () => {
  expect(nameOf(firstPlace)).toBe('北京市北京城区东城区')
  const zhejiang = turn(firstPlace, 0, '浙江省')
  expect(nameOf(zhejiang)).toBe('浙江省杭州市上城区')
  // The area chosen first is lost, because a new city begins with its own first area.
  expect(nameOf(turn(turn(zhejiang, 2, '西湖区'), 1, '宁波市'))).toBe('浙江省宁波市海曙区')
  expect(turnedTo(zhejiang, 2, 99)).toEqual(zhejiang)
})

test('all 34 provinces can be chosen; one has no lower levels', () => {
  expect(choicesAt(firstPlace)[0]).toHaveLength(34)
  const place = turnedTo(firstPlace, 0, provinceAt('台湾省'))
  expect([nameOf(place), ...choicesAt(place).slice(1)]).toEqual(['台湾省', [], []])
  // Turning on from a province without cities fills the lower levels again.
  expect(nameOf(turn(place, 0, '香港特别行政区'))).toMatch(/^香港特别行政区香港岛/)
})

test.each(['浙江省宁波市鄞州区', '北京市北京城区朝阳区', '台湾省'])('the wheels find %s again', region => {
  expect(nameOf(placeOf(region))).toBe(region)
})
