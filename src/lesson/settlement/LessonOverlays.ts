import { makeAutoObservable, observableRef } from 'mobx'
import type { LearningResultProps } from '@/ui/results/LearningResultView'
import type { LessonTaskBoard } from './LessonTaskBoard'

/** The part of the teacher's task that she shows. */
export type TaskDialog = 'task_dialog' | 'vocab_dialog' | 'sentence_dialog' | 'tasklist_dialog' | 'launch_dialog'

interface ShownResult extends LearningResultProps {
  /** Called when the device's back key is pressed, which always leaves the lesson. */
  onBack(): void
}

/** The task that a story sets the child. */
export interface StoryTask {
  title: string
  picture: string
  /** Called when the child sees the task. */
  say(): void
  /** Called when the child has tapped the way on. */
  start(): void
}

/** The views over the stage before and after the play; one is shown at a time. */
export class LessonOverlays {
  result?: ShownResult
  dialog?: TaskDialog
  board?: LessonTaskBoard
  task?: StoryTask

  constructor() {
    makeAutoObservable(this, { result: observableRef, board: observableRef, task: observableRef }, { autoBind: true })
  }

  /** Shows one of them, or none. */
  show({ result, dialog, board, task }: Partial<Pick<LessonOverlays, 'result' | 'dialog' | 'board' | 'task'>>): void {
    this.result = result
    this.dialog = dialog
    this.board = board
    this.task = task
  }
}
