import { makeAutoObservable, observableRef } from 'mobx'
import type { LearningResultProps } from '@/ui/results/LearningResultView'
import type { LessonTaskBoard } from './LessonTaskBoard'

/** What the teacher shows. */
export type TaskDialog = 'task_dialog' | 'vocab_dialog' | 'sentence_dialog' | 'tasklist_dialog' | 'launch_dialog'

interface ShownResult extends LearningResultProps {
  /** Called for the device's back, which leaves in any case. */
  onBack(): void
}

/** What a story wants of the child. */
export interface StoryTask {
  title: string
  picture: string
  /** Called when the child sees the task. */
  say(): void
  /** Called when the child has tapped the way on. */
  start(): void
}

/** What stands over the stage before and after the play. */
export class LessonOverlays {
  result?: ShownResult = undefined
  dialog?: TaskDialog = undefined
  board?: LessonTaskBoard = undefined
  task?: StoryTask = undefined

  constructor() {
    makeAutoObservable(this, { result: observableRef, board: observableRef, task: observableRef }, { autoBind: true })
  }

  show(shown: Partial<Pick<LessonOverlays, 'result' | 'dialog' | 'board' | 'task'>>): void {
    Object.assign(this, { result: undefined, dialog: undefined, board: undefined, task: undefined, ...shown })
  }
}
