import { unzlibSync } from 'fflate'
import { debugLog } from '@/platform/log'

/** The app's files by address: built-in assets and files of the resource server. */
export const resourceCache = {
  async loadJson(path: string): Promise<unknown> {
    const reply = await fetch(path.startsWith('http') ? path : `/${path}`)
    if (!reply.ok) return undefined
    const bytes = new Uint8Array(await reply.arrayBuffer())
    const text = new TextDecoder('utf-8', { fatal: true }).decode(path.endsWith('.jzst') ? unzlibSync(bytes) : bytes)
    try {
      return JSON.parse(text)
    } catch {
      debugLog(`❌ getFileJson: json文件解析失败${path}`)
      return undefined
    }
  },
}
