import { retry } from '@/core/net/retry'
import { notices } from '@/core/notices'
import { childFolder } from '@/core/user/childFolder'
import { wait } from '@/platform/clock'
import { logFailure } from '@/platform/errors'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { AudioPlayer } from '../sound/AudioPlayer'
import { forgetSound } from '../sound/soundFiles'

/** The path of a kept recording. Each child has a folder of its own, so that nobody hears a sibling's voice. */
const pathOf = (name: string) => childFolder(`audio_files/${name}.mp3`)

/** Keeps a copy of a recording for later. Gives its path; undefined where that failed. */
export async function saveRecordingCopy(voicePath: string, name: string): Promise<string | undefined> {
  const target = pathOf(name)
  try {
    if (!(await copyFile(voicePath, target))) {
      debugLog('源文件不存在')
      return undefined
    }
  } catch (error) {
    debugLog(`文件拷贝失败: ${error}`)
    return undefined
  }
  forgetSound(target)
  debugLog(`文件已拷贝到: ${target}`)
  return target
}

/** The path of the recording that was kept under this name, also in an earlier lesson. */
export async function findRecording(name: string): Promise<string | undefined> {
  const path = pathOf(name)
  const found = await files.find(path)
  debugLog(`${found ? '文件存在，路径: ' : '文件不存在: '}${path}`)
  return found && path
}

/** The names of the kept recordings that begin like this. */
export async function recordingsNamed(beginning: string): Promise<string[]> {
  const names = [...(await files.namesIn(childFolder('audio_files')))]
  return names.filter(name => name.startsWith(beginning)).map(name => name.replace(/\.mp3$/, ''))
}

export async function forgetRecording(name: string): Promise<void> {
  await files.remove(pathOf(name)).catch(logFailure)
}

/** Fetches a recording that was made on another device. False where it can't be had. */
export async function fetchRecording(address: string, name: string): Promise<boolean> {
  try {
    await retry(() => files.download(address, pathOf(name)))
    return true
  } catch (error) {
    logFailure(error)
    return false
  }
}

/** Copies a file. False where there is none. */
export async function copyFile(from: string, to: string): Promise<boolean> {
  const source = await files.find(from)
  if (source) await files.write(to, source)
  return source !== undefined
}

/** Plays a recording. Done when it was heard to its end or stopped, or after a moment where it can't be played. */
export async function playLocalRecording(path: string, signal?: AbortSignal): Promise<void> {
  const player = new AudioPlayer()
  const leave = () => player.dispose()
  signal?.addEventListener('abort', leave)
  try {
    const found = await player.load(path)
    if (signal?.aborted) return
    if (!found) throw new Error('no such file')
    debugLog('音频已就绪 ::: ')
    await player.play()
  } catch {
    const failure = `音频播放失败,音频文件->${path}`
    notices.toast(failure)
    debugLog(failure)
    await wait(1000)
  } finally {
    signal?.removeEventListener('abort', leave)
    player.dispose()
  }
}
