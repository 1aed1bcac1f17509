import { cardPath, scenePath } from '@/core/resources/courseAssets'
import type { NestedItem, SceneItem } from '@/core/script/scriptItems'
import { playDictation } from '../dictation/playDictation'
import { callTeacher } from '../settlement/tasks'
import { castOfScene } from '../stage/castOfScene'
import { defaultBackground } from './defaultBackground'
import type { ItemPlayer, Play } from './Play'
import { playAssess } from './playAssess'
import { playGame } from './playGame'
import { playLine } from './playLine'
import { playSelect } from './playSelect'
import { playReadAloudList } from './readAloudList/playReadAloudList'

export const playItem: ItemPlayer = async (play, item) => {
  const { stage } = play
  switch (item.type) {
    case 'scene':
      return playScene(play, item)
    case 'dialogue':
      await bringOnStage(play, item.character)
      await playLine(play, item, { dub: play.dubbing, mayEnd: play.lesson.kind !== 'textbook' })
      return item.delay
    case 'assess':
      await playAssess(play, item)
      return undefined
    case 'select':
      await playSelect(play, item)
      return undefined
    case 'state':
      stage.characters.find(item.character)?.setActionState(item.state ?? '')
      return undefined
    case 'wear':
      await stage.dress(item.character, item.on, item.image && cardPath(item.image))
      return undefined
    case 'delay':
      await stage.clock.wait(item.time * 1000)
      return undefined
    case 'assess_list':
      await playReadAloudList(play, item)
      return undefined
    case 'word_lw':
      await playDictation(play, item)
      return undefined
    case 'scripts':
      await playNested(play, item)
      return undefined
    case 'game':
      await playGame(play)
      return undefined
    case 'task_posting':
    case 'task_review':
      // The teacher's board is set up by the task that runs around the lesson.
      await callTeacher(play)
      return undefined
    default:
      return undefined
  }
}

async function playScene(play: Play, { name, things, title }: SceneItem): Promise<number | undefined> {
  const { stage, running, lesson } = play
  const first = play.sceneCount === 0
  play.sceneCount++
  // A child that begins anew sees the name as well.
  const isNamed = first || running?.position === 0 || lesson.kind !== 'dialogue'
  const isElsewhere = await stage.changeScene({
    place: name,
    things,
    title: isNamed ? lesson.title || title : undefined,
    cast: running ? castOfScene(running.items, running.position) : [],
    first,
  })
  if (!isElsewhere) return undefined
  play.currentSpeakerName = ''
  return 1
}

/**
 * Brings in a role that isn't on the stage yet, face to face with whoever spoke last; near the child there is room for
 * one alone.
 */
async function bringOnStage(play: Play, character?: string): Promise<void> {
  const { stage, currentSpeakerName } = play
  const { characters, camera } = stage
  const name = character || currentSpeakerName || 'moq'
  if (characters.isRoleOnStage(name)) return
  // The last bubble hangs where the next face comes.
  stage.bubbles.removeAllItems()
  const last = characters.find(currentSpeakerName)
  const slot = last?.onStage ? last.slot : 0
  await characters.putRoleOnStage(name, camera.focusActive ? slot : 1 - slot)
  const role = characters.find(name)
  if (role && camera.focusActive) await camera.focusOnCharacter(role)
  await stage.clock.wait(1000)
}

/** Plays questions that belong together; afterwards the stage is as empty as before. */
async function playNested(play: Play, { scripts, question_type_id }: NestedItem): Promise<void> {
  if (!scripts.length) return
  const { stage } = play
  play.currentQuestionTypeId = question_type_id ?? 0
  await play.runNested(scripts)
  play.currentQuestionTypeId = undefined
  await stage.transitionIn(1)
  stage.characters.dismissAllRoles()
  await stage.setBackground(defaultBackground(play.lesson.kind) ?? scenePath('review'))
  await stage.transitionOut()
}
