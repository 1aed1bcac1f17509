import { notices } from '@/core/notices'
import { cacheCourseAssets } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { debugLog } from '@/platform/log'
import { ScriptAssets } from './collectScriptAssets'

export interface LessonToPrepare {
  /** A published lesson: the folder of its level, and its name there. */
  level?: string
  name?: string
  /** Or a script that a server has sent. */
  script?: Record<string, unknown>
  /** Says what has no speaker of its own. */
  speaker?: string
  /** From 0 to 1; 1 comes once, when everything is there. */
  onProgress?: (fraction: number) => void
}

/** Places of reviews, tests and word lessons. */
const commonScenes = ['review', 'test', 'word']

/**
 * Brings a lesson onto the device with every picture, voice and figure that it names. True when it can be played; a file
 * that can't be had is left out. False, and said so, when there is no script.
 */
export async function prepareLessonScript(lesson: LessonToPrepare): Promise<boolean> {
  const { level = '', name = '', speaker = 'moq', onProgress = () => {} } = lesson
  const scripts = await scriptsOf(lesson)
  if (!scripts) return false
  const needed = new ScriptAssets({ base: '', level, name, speaker })
  for (const scene of commonScenes) needed.add(`scene-${scene}`, `courses/scenes/${scene}.webp`)
  await needed.addRole('moq')
  await needed.collect(scripts)
  await cacheCourseAssets(needed.assets, { onProgress })
  debugLog('download complete :::')
  return true
}

export function scriptPath(level: string, name: string): string {
  return `courses/publish/${level}/${name}.jzst`
}

async function scriptsOf({ level = '', name, script }: LessonToPrepare): Promise<unknown[] | undefined> {
  const found = name ? await ResourceCache.instance.loadJson(scriptPath(level, name)).catch(() => undefined) : script
  const scripts = typeof found === 'object' && found !== null && 'scripts' in found ? found.scripts : undefined
  if (Array.isArray(scripts)) return scripts
  debugLog('加载课程数据失败!')
  notices.toast('加载课程数据失败!没有可用的数据源')
  return undefined
}
