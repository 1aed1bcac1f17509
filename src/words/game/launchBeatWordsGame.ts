import { notices } from '@/core/notices'
import { pushRouteForResult } from '@/core/routes/mainRouter'
import { preloadScreen } from '@/core/routes/screenRegister'
import { prepareLessonScript } from '@/core/script/prepareLessonScript'
import { AppState } from '@/core/startup/AppState'
import { isReadyToPlay } from '@/core/user/isReadyToPlay'
import { quizSettings } from '@/core/user/profileSettings'
import { prefetchSkeletonAssets } from '@/media/animation'
import { speechStats } from '@/media/speech/SpeechStats'
import { clock } from '@/platform/clock'
import { collectLessonScripts, type GameSubject, type Round, requestRound } from './roundApi'

export interface GameLaunch extends GameSubject {
  /** The textbook unit to which the game belongs. */
  unitId?: number
  /** The game's place on the unit's way, and the number of the unit's modules. */
  step?: { moduleIndex: number; totalModuleCount: number }
  /** The length of the game in milliseconds; by default the one that the parent has set. */
  totalTime?: number
  /** The music of the game; by default a piece that the child has chosen. */
  music?: string
}

const ownMusic = 'assets/x/games/beat_words/beat_words_bg.mp3'
const figures = ['card', 'drum_Prompt', 'feedback', 'fox']
const minute = 60_000
/** How many items are loaded before the game opens: while the child plays these, the game loads the others. */
const firstItems = 3

/** The role that says the words: a boy or a girl, like the child's partner. */
export const gameSpeaker = (): string =>
  AppState.instance.storeSettings?.rhythmPartner?.sex === 'girl' ? 'emma' : 'moq'

let launching = false

/**
 * The one way into the word games: loads the first words with their pictures and voices, and opens the game. Gives what
 * the game was closed with; undefined where no game began, of which the child has been told.
 */
export async function launchBeatWordsGame(launch: GameLaunch): Promise<unknown> {
  if (launching) return undefined
  launching = true
  let round: Round | undefined
  try {
    if (!(await isReadyToPlay())) return undefined
    round = await prepareRound(launch)
    if (!round) return undefined
  } finally {
    launching = false
  }
  const { sessionType, packId = 0, stuPackId = 0, courseId = 0, unitId, step, totalTime, music } = launch
  const asSet = sessionType === 'word_pack_learning' ? quizSettings.timeLimitMinutes * minute : 0
  const game = {
    data: round,
    sessionType,
    packId,
    stuPackId,
    courseId,
    unitID: unitId,
    ...step,
    music: music ?? chosenMusic(),
    totalTime: Math.max(0, totalTime ?? asSet),
  }
  // The game's readings are left out of the counts of a lesson that pauses below.
  const { soFar } = speechStats
  return pushRouteForResult('/beat_words', game).finally(() => speechStats.goOnFrom(soFar))
}

async function prepareRound(launch: GameLaunch): Promise<Round | undefined> {
  const arrived = notices.showLoadingOverlay()
  // The page and its figures load at the same time as the words.
  preloadScreen('/beat_words')
  for (const figure of figures) void prefetchSkeletonAssets(figure)
  const reply = await requestRound(launch, { roundNumber: 1 }).finally(arrived)
  if (!reply?.ok || !reply.result) {
    notices.toast('获取游戏数据失败！')
    return undefined
  }
  const scripts = collectLessonScripts(reply.result.stages)
  if (!scripts.length) {
    notices.toast('暂无复习单词！')
    return undefined
  }
  const first = { scripts: scripts.slice(0, firstItems) }
  return (await prepareLessonScript({ script: first, speaker: gameSpeaker(), isGame: true })) ? reply.result : undefined
}

function chosenMusic(): string {
  const tracks = AppState.instance.storeSettings?.beatWordsMusics ?? []
  const chosen = tracks.map(({ fullAudioUrl }) => fullAudioUrl).filter(address => address != null)
  return chosen[Math.floor(clock.random() * chosen.length)] ?? ownMusic
}
