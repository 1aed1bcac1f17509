import btnGo from './btnGo'
import bubblePrompt from './bubblePrompt'
import cardPictures from './cardPictures'
import questTask from './questTask'
import radio from './radio'

/** Every animated component of the app, by the name of its file. */
export const components = {
  'btn-go': btnGo,
  bubble_prompt: bubblePrompt,
  card_pictures: cardPictures,
  quest_task: questTask,
  radio,
}
