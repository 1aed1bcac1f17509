import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { notices } from '../notices'
import { serverConfig } from '../startup/serverConfig'

interface Probe {
  url: string
  /** The milliseconds until the host's answer; the time of day where none came, which puts the host last. */
  dur: number
}

const timeoutMs = 5000
/** Once one host has answered, the others are only a second choice. */
const graceMs = 500

/** The hosts in the order of their speed, which is measured before the first download of a run. */
let rankedResourceHosts: Promise<string[]> | undefined
/** The host that gave the last file after another one had failed. */
let preferred: string | undefined

/** The hosts, in the order in which to ask them. */
export async function hostsToAsk(resource: string): Promise<string[]> {
  rankedResourceHosts ??= rankResourceHosts(serverConfig.resourceHosts, resource)
  const hosts = await rankedResourceHosts
  if (!hosts.length) rankedResourceHosts = undefined
  return preferred === undefined ? hosts : [preferred, ...hosts.filter(host => host !== preferred)]
}

export function preferHost(host: string): void {
  preferred = host
}

/** Asks the fastest host first again. */
export function resetResourceBaseUrl(): void {
  debugLog('resetSourceUrl :::')
  preferred = undefined
}

/** Sorts the hosts, fastest first; those that give no answer are kept as a last resort. */
export async function rankResourceHosts(hosts: string[], resource: string): Promise<string[]> {
  const path = pathOnHost(resource)
  debugLog(path)
  const probes = await probeResourceHosts(hosts, path)
  if (!probes.length) notices.toast('无法链接资源服务器,请检查网络')
  return probes.sort((one, other) => one.dur - other.dur).map(({ url }) => url)
}

async function probeResourceHosts(hosts: string[], path: string): Promise<Probe[]> {
  const late = new AbortController()
  const timers = [setTimeout(() => late.abort(), timeoutMs)]
  const probes = hosts.map(async url => {
    const dur = await probeResourceHost(url, path, late.signal)
    if (dur !== undefined) timers.push(setTimeout(() => late.abort(), graceMs))
    return { url, dur: dur ?? clock.now() }
  })
  const results = await Promise.all(probes)
  for (const timer of timers) clearTimeout(timer)
  return results
}

/** Milliseconds until the host has answered that it has the file. */
async function probeResourceHost(host: string, path: string, signal: AbortSignal): Promise<number | undefined> {
  debugLog(`${host} ${path}`)
  const started = clock.elapsed()
  try {
    const { status } = await fetch(host + path, { method: 'HEAD', signal })
    debugLog(`${host} ${status}`)
    return status === 200 ? clock.elapsed() - started : undefined
  } catch (error) {
    debugLog(`${host} ${error}`)
    return undefined
  }
}

/** The path that a file has on every host: "a/b.png" for "https://host.com/a/b.png" and for itself. */
export function pathOnHost(resource: string): string {
  const path = resource.replace(/^https?:\/\/[^/]*/i, '')
  return path.replace(/^\/+/, '')
}
