import { fallback, object, optional, parse, pipe, record, string, transform } from 'valibot'
import { debugLog } from '@/platform/log'
import { ResourceCache, readAssetJson } from '../resources/ResourceCache'

/** Texts in the file, also the number. */
const role = object({
  resdir: string(),
  zoom: fallback(pipe(optional(string(), '0.5'), transform(Number)), 0.5),
  skin: optional(string(), ''),
})
const roles = fallback(record(string(), role), {})

export interface RoleConfig {
  /** The folder and name of the figure's files. */
  resdir: string
  zoom: number
  skin: string
}

/** The time between two tries to read the table, since a lesson asks for many roles at once. */
const againMs = 10_000

let table: Promise<Record<string, RoleConfig>> | undefined

/** Who plays whom in the lessons. Read once; what couldn't be read is tried again for the next lesson. */
export function loadRoleTable(): Promise<Record<string, RoleConfig>> {
  table ??= readRoleTable()
  return table
}

async function readRoleTable(): Promise<Record<string, RoleConfig>> {
  const allRoles = parse(roles, await readAssetJson('assets/x/courses/roles.json'))
  if (Object.keys(allRoles).length) {
    debugLog('角色配置加载完成 :::')
  } else {
    setTimeout(() => {
      table = undefined
    }, againMs)
  }
  return allRoles
}

/** The key of a role in the table and among the files: the child's own role has three names. */
export function roleKeyOf(name: string): string {
  return /^(<player>|boy)$/i.test(name) ? 'player' : name.toLowerCase()
}

export async function roleConfig(name: string): Promise<RoleConfig> {
  const key = roleKeyOf(name)
  const roles = await loadRoleTable()
  const found = roles[key]
  if (!found) debugLog(Object.keys(roles).length ? '角色配置为空 使用默认参数 :::' : '角色配置为空 ::::')
  return found ? { ...found, skin: found.skin || key } : { resdir: key, zoom: 0.5, skin: key }
}

/** The figure's files, without their endings. Most come with the app. */
export async function roleFiles(folder: string): Promise<string> {
  const path = `courses/roles/${folder}/${folder}`
  return (await ResourceCache.instance.assetExists(`assets/x/${path}.json`)) ? `assets/x/${path}` : path
}
