import { secondTapMs } from '@/core/events/guardedTap'
import { notices } from '@/core/notices'
import { cardPath, dialogueSoundPath } from '@/core/resources/courseAssets'
import { popCurrentPage } from '@/core/routes/mainRouter'
import type { WordsItem } from '@/core/script/scriptItems'
import { AppState } from '@/core/startup/AppState'
import { evenly } from '@/media/animation/stage'
import { childsSide } from '../player/AssessView'
import type { Play } from '../player/Play'
import { slideInMs } from '../player/playAssess'
import { findWords } from './findWords'
import { keepPaper } from './keepPaper'
import { photographPaper } from './photographPaper'
import { type CheckedPaper, WordLwView } from './WordLwView'

type Word = WordsItem['words'][number]

const timesSaid = 3
/** The pause between two words: a child writes slowly. */
const betweenMs = 2000

/** Somebody says words, the child writes them on paper, and a photo shows which are right. */
export async function playDictation(play: Play, { character = 'moq', words }: WordsItem): Promise<void> {
  if (!words.length) return
  const { stage, ui } = play
  const { progressKind } = ui
  const role = await play.bringNear(character)
  ui.progressKind = 'line'
  ui.setProgress(1, words.length)
  const dictation = new WordLwView(words.length, childsSide(role))
  play.dictation = dictation
  await stage.clock.wait(slideInMs)
  for (const [index, word] of words.entries()) {
    dictation.say(index)
    ui.setProgress(index + 1, words.length)
    await dictate(play, character, word, dictation)
  }
  stage.bubbles.removeAllItems()

  const checked = await checkPaper(play, words)
  for (const [index, { word }] of words.entries())
    play.recordAnswer(['Listening', 'Writing'], checked.right[index] ?? false, word)
  ui.progressKind = undefined
  await stage.clock.during(dictation.show(checked))
  play.capturedImagePath = await keepPaper(checked)
  checked.photo.close()
  play.dictation = undefined
  ui.progressKind = progressKind
  await play.stepBack()
}

/**
 * Says a word three times, unless the child is quicker. The bubble shows only what it means: the child has to know how
 * it is written.
 */
async function dictate(
  play: Play,
  speaker: string,
  { word, voice, image, meaning }: Word,
  dictation: WordLwView,
): Promise<void> {
  const { stage, ui } = play
  stage.bubbles.removeAllItems()
  stage.showSpeechBubble(speaker, { text: meaning ?? '', picture: cardPath(image || word) })
  let written = false
  const next = ui.choose({ next: '下一个' }).then(() => {
    written = true
    stage.audio.stopAll()
  })
  for (let time = 0; time < timesSaid && !written; time++) {
    await say(play, speaker, voice || word)
    if (written) break
    const write = (done: number) => {
      if (!written) dictation.pass((time + done) / timesSaid)
    }
    await Promise.race([next, stage.clock.tween(betweenMs, write, evenly)])
  }
  // The second tap of a double tap isn't about the next word.
  await stage.clock.wait(secondTapMs)
}

async function say({ stage, counters }: Play, speaker: string, word: string): Promise<void> {
  counters.addWordCount(word)
  const role = stage.characters.find(speaker)
  void role?.speak()
  await stage.audio.playSingleAudio(dialogueSoundPath(speaker, word), { speed: AppState.instance.globalSpeed })
  await stage.clock.during(role?.endSpeaking() ?? Promise.resolve())
}

/** The child photographs its paper as often as it takes: a photo that can't be read says nothing about it. */
async function checkPaper(play: Play, words: readonly Word[]): Promise<CheckedPaper> {
  const { stage, ui, signal } = play
  const dictated = words.map(({ word }) => word)
  let isSure = false
  for (;;) {
    if ((await stage.clock.during(ui.choose({ exit: '跳过', next: '拍照检查' }))) === 'exit') {
      // The child leaves: the lesson ends here. It is done only where the child has already finished it once.
      popCurrentPage(play.exitResultOverride)
      return new Promise(() => {})
    }
    const paper = await stage.clock.during(photographPaper(dictated, signal))
    if (!paper) continue
    const { photo, words: read } = paper
    const compared = findWords(dictated, read)
    if (compared.found.length || isSure) return { photo, count: words.length, ...compared }
    // Where no word is right, it was probably another sheet. The next photo counts in any case.
    isSure = true
    photo.close()
    notices.toast('照片里没有听写的单词，请对准听写纸再拍一张！')
  }
}
