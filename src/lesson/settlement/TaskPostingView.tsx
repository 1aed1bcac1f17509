/*
 * Draws the lesson's task board in the one layout that holds all its dialogs, of which `dialog`
 * picks the visible one. The child's name is put into the texts first, so that the sentence, the
 * word cards and the task list all show the same wording. Whether an item has an image decides if
 * it is treated as a word or as the sentence. Taps on the two buttons go back through
 * `buttons.answer`.
 */
import { withChildName } from '@/core/script/childName'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen, usePartSize } from '@/layout'
import type { TeachGameUi } from '../player/TeachGameUi'
import type { TaskDialog } from './LessonOverlays'
import type { LessonTaskBoard, TaskBoardItem } from './LessonTaskBoard'

interface TaskDialogProps {
  board: LessonTaskBoard
  dialog: TaskDialog
  buttons?: TeachGameUi['buttons']
}

/**
 * `launch_dialog` isn't among these, so with it all four parts stay hidden.
 */
const shownDialogs = ['task_dialog', 'vocab_dialog', 'sentence_dialog', 'tasklist_dialog'] as const

/** The board that the teacher shows beside her: the lesson's cover, its words, its sentence, or the list of all tasks. */
export const TaskPostingView = ({ board, dialog, buttons }: TaskDialogProps) => {
  const { title, cover } = board
  const name = UserAccount.instance.nameInLessons
  // Copies the items, so the board itself keeps its texts as they were.
  const items = board.items.map(item => ({ ...item, text: withChildName(item.text, name) }))
  return (
    <LayoutScreen
      layout="taskPosting"
      fit="fitHeight"
      shown={{
        exit_task: buttons?.exit !== undefined,
        next_task: buttons?.next !== undefined,
        ...byName(shownDialogs, name => [name, name === dialog]),
      }}
      texts={{
        task_title: title,
        sentence: items.findLast(({ image }) => !image)?.text,
        exit_text: buttons?.exit,
        next_text: buttons?.next,
      }}
      taps={{ exit_task: () => buttons?.answer('exit'), next_task: () => buttons?.answer('next') }}
      pictures={{ img_task: cover }}
      nodes={{
        // Items without an image are left out here; the last of them is the text of `sentence`.
        vocab_dialog: () => dialog === 'vocab_dialog' && <VocabDialog items={items.filter(({ image }) => image)} />,
        tasks: () => dialog === 'tasklist_dialog' && <TaskReviewList items={items} />,
      }}
    />
  )
}

interface ItemsProps {
  items: readonly TaskBoardItem[]
}

const VocabDialog = ({ items }: ItemsProps) => {
  const size = usePartSize('taskWord')
  return (
    <div className="task-words">
      {items.map(({ text, image }) => (
        <div key={text} style={size}>
          <LayoutScreen layout="taskWord" texts={{ word: text }} pictures={{ img_task_word: image }} />
        </div>
      ))}
    </div>
  )
}

/**
 * Before the lesson `learnt` is undefined, so a row shows neither `learnt` nor `weak`. The line is
 * left out under the last row.
 */
const TaskReviewList = ({ items }: ItemsProps) => {
  const size = usePartSize('taskRow')
  return (
    <div className="task-rows">
      {items.map(({ text, image, learnt }, index) => (
        <div key={text} style={size}>
          <LayoutScreen
            layout="taskRow"
            texts={{ word: text, sentence: text }}
            pictures={{ img_row_word: image }}
            shown={{
              img_row_word: image !== undefined,
              word: image !== undefined,
              sentence: image === undefined,
              learnt: learnt === true,
              weak: learnt === false,
              line: index < items.length - 1,
            }}
          />
        </div>
      ))}
    </div>
  )
}
