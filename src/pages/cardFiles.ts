import { notices, runWithLoadingOverlay } from '@/core/notices'
import { cacheCourseAssets, trimToCoursesPath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { addressOnHost } from '@/core/startup/serverConfig'
import { debugLog } from '@/platform/log'
import { voiceOf, type WordCard } from './cardApi'

/**
 * Loads the pictures and voices of these cards; a game does without those that can't be had. False where the child
 * doesn't wait for them.
 */
export async function prepareCardGameResources(cards: readonly WordCard[]): Promise<boolean> {
  const paths = cards.flatMap(card => [card.imageUri, voiceOf(card)])
  const bringing = cacheCourseAssets(new Map(paths.map(path => [path, addressOnHost(path)])), {
    onProgress: notices.setLoadingProgress,
    onError: () => debugLog('下载失败：：：：'),
  })
  return (await runWithLoadingOverlay(bringing)) !== undefined
}

/** Reads a card's file, which lies where lessons keep theirs. */
export const readCardFile = (path: string) => ResourceCache.instance.readBytes(trimToCoursesPath(addressOnHost(path)))
