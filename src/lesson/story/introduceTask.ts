import { dialogueSoundPath, scenePath } from '@/core/resources/courseAssets'
import { loadLessonConfig } from '@/core/script/lessonConfig'
import { taskPicture } from '@/core/script/prepareLessonScript'
import type { Play } from '../player/Play'

/** Shows what a story wants of the child, before its first line. Done when the child goes on. */
export async function introduceTask({ stage, overlays, lesson, items }: Play): Promise<void> {
  const { task_dialog } = await loadLessonConfig(lesson)
  const line = task_dialog?.scripts.find(item => item.type === 'dialogue')
  const title = line?.text
  if (!title) return
  const [scene] = items
  if (scene?.type === 'scene') await stage.setBackground(scenePath(scene.name))
  const say = () => void stage.audio.playSingleAudio(dialogueSoundPath(line.character ?? 'davodi', title))
  const started = new Promise<void>(start =>
    overlays.show({ task: { title, picture: taskPicture(lesson.level, lesson.name), say, start } }),
  )
  await started
  overlays.show({})
  stage.audio.stopAll()
}
