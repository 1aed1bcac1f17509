import { screen } from '@/core/screens/screen'
import { PackWords } from './PackWords'
import { WordsListStage } from './WordsListStage'

/** The words of a pack of the child's own. */
class OwnPackWords extends PackWords {
  constructor({ userWordPackId, packTemplateId }: { userWordPackId: string; packTemplateId: string }) {
    super(Number(packTemplateId), Number(userWordPackId))
  }
}

export default screen(OwnPackWords, WordsListStage)
