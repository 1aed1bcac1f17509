import { areaList } from '@vant/area-data'

const { province_list: provinces, city_list: cities, county_list: areas } = areaList

interface Region {
  code: string
  name: string
}

/** A place, from the province down to the area. Levels are missing where the one above has none. */
export type RegionPickResult = readonly [province: Region, city?: Region, area?: Region]

const entries = (list: Record<string, string>, parent: string): Region[] =>
  Object.entries(list)
    .filter(([code]) => code.startsWith(parent))
    .map(([code, name]) => ({ code, name: cityNames[code] ?? name }))

/** Names for cities that the table calls like their province. */
const cityNames: Record<string, string> = {
  110100: '北京城区',
  120100: '天津城区',
  310100: '上海城区',
  500100: '重庆城区',
}
/** Provinces without cities: a parcel needs only the province's name. */
const withoutLevels = ['710000']

/** The values of the wheels for a place: all provinces, the cities of its province, the areas of its city. */
export function choicesAt([province, city]: RegionPickResult): readonly Region[][] {
  return [entries(provinces, ''), citiesOf(province), city ? areasOf(city) : []]
}

const citiesOf = ({ code }: Region) => (withoutLevels.includes(code) ? [] : entries(cities, code.slice(0, 2)))
const areasOf = ({ code }: Region) => entries(areas, code.slice(0, 4))

/** The place after one wheel was turned. A new province or city begins with its first city or area. */
export function turnedTo(place: RegionPickResult, level: number, index: number): RegionPickResult {
  const chosen = choicesAt(place)[level]?.[index]
  if (!chosen) return place
  if (level === 2) return [place[0], place[1], chosen]
  const [province, city] = level === 1 ? [place[0], chosen] : [chosen, citiesOf(chosen)[0]]
  return city ? [province, city, areasOf(city)[0]] : [province]
}

export const firstPlace: RegionPickResult = turnedTo([{ code: '110000', name: '北京市' }], 0, 0)

/** The name of a place in one word, as it is written on a parcel. */
export const nameOf = (place: RegionPickResult): string => place.map(region => region?.name ?? '').join('')

/** The place at which the wheels begin for a region that was chosen before. */
export function placeOf(name: string): RegionPickResult {
  let place = firstPlace
  let rest = name
  for (const level of [0, 1, 2]) {
    const regions = choicesAt(place)[level] ?? []
    const index = regions.findIndex(region => rest.startsWith(region.name))
    place = turnedTo(place, level, index)
    rest = rest.slice(regions[index]?.name.length)
  }
  return place
}
