import { areaList } from '@vant/area-data'

interface School {
  id: number
  schoolName: string
}

const kinds = ['实验小学', '第一小学', '中心小学', '外国语小学']

/** Four schools in each district of the country. In one district, two happen to have the same name. */
export const schools: School[] = Object.entries(areaList.county_list).flatMap(([code, district]) => {
  const city = areaList.city_list[`${code.slice(0, 4)}00`] ?? ''
  const names = code === '330106' ? [...kinds, '实验小学'] : kinds
  return names.map((kind, index) => ({ id: Number(code) * 10 + index, schoolName: `${city}${district}${kind}` }))
})

const byId = new Map(schools.map(school => [school.id, school]))
export const schoolById = (id: number): School | undefined => byId.get(id)

/** The schools whose names have all of the written parts, such as "西湖 实验". */
export function findSchools(written: string): School[] {
  const parts = written.trim().split(/\s+/)
  return schools.filter(({ schoolName }) => parts.every(part => schoolName.includes(part)))
}
