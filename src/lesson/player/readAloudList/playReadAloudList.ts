import { endingWith } from '@/core/net/exchange'
import { dialogueSoundPath } from '@/core/resources/courseAssets'
import type { ReadAloudListItem } from '@/core/script/scriptItems'
import { AppState } from '@/core/startup/AppState'
import type { LessonCharacter } from '../../stage'
import { lettersHeard } from '../../stage/LetterTimes'
import { hearLine } from '../hearLine'
import type { Play } from '../Play'
import { AssessListView } from './AssessListView'

/** Texts to hear, or to hear and repeat, line by line. Afterwards every line can be tapped until the child has enough. */
export async function playReadAloudList(play: Play, { content }: ReadAloudListItem): Promise<void> {
  const { ui, stage, running } = play
  ui.pauseVisible = true
  ui.progressKind = 'text'
  // Ends the reading and the voice when the child has had enough.
  const ending = endingWith(play.signal)
  for (const [index, { title = '', texts, words, character = 'moq' }] of content.entries()) {
    ui.setProgress(index + 1, content.length)
    ui.title = title
    const list = new AssessListView(texts, play.readingMode, () => stage.audio.stopAll(), words)
    play.readAloudList = list
    const hearing = { character, speaker: await bringCompany(play, character), signal: ending.signal }
    for (let line = 0; line < texts.length; ) {
      await playLineOf(play, list, line, hearing)
      line = list.takeTap() ?? line + 1
    }
    if (index < content.length - 1) continue
    list.setMode('free')
    const done = stage.clock.during(ui.choose({ next: '完成' })).then(() => {
      ending.abort()
      return 'done' as const
    })
    while ((await Promise.race([done, list.waitForTap()])) !== 'done') {
      const tapped = list.takeTap()
      if (tapped === undefined) continue
      await Promise.race([done, playLineOf(play, list, tapped, hearing)])
    }
  }
  stage.audio.stopAll()
  ui.title = ''
  const next = running?.items[running.position + 1]
  if (next?.type !== 'assess_list') play.readAloudList = undefined
}

/** Gives who stands beside the text: Dot with her headphones where it is only to be heard, otherwise whoever says it. */
async function bringCompany({ stage, readingMode }: Play, character: string): Promise<LessonCharacter | undefined> {
  if (readingMode !== 'listen') return stage.characters.standBesideBoard(character)
  const dot = await stage.characters.standBesideBoard('dot')
  void dot?.playAction('tuneIn', true)
  return undefined
}

interface Hearing {
  /** The role whose voice is heard. */
  character: string
  /** The figure whose mouth moves with the voice. */
  speaker: LessonCharacter | undefined
  signal: AbortSignal
}

async function playLineOf(
  play: Play,
  list: AssessListView,
  line: number,
  { character, speaker, signal }: Hearing,
): Promise<void> {
  const { stage, counters } = play
  const text = list.lines[line]?.text
  if (!text) return
  list.begin(line)
  counters.addWordCount(text)
  let times: readonly number[] = []
  stage.bubbles.times.charTimings(character, text).then(found => {
    times = found
  })
  let speaks = false
  const follow = (second: number) => {
    if (!speaks) void speaker?.speak()
    speaks = true
    list.hear(lettersHeard(text, times, second))
  }
  await stage.audio.playSingleAudio(dialogueSoundPath(character, text), {
    speed: AppState.instance.globalSpeed,
    follow,
  })
  list.hear(text.length)
  if (speaks) void speaker?.endSpeaking()
  if (play.readingMode === 'listen') {
    play.recordAnswer(['Listening'], true)
    return
  }
  if (list.tapWaits || signal.aborted) return
  list.hear(0)
  list.speak(true)
  void speaker?.react('listen')
  const reading = await hearLine(play, text, list.hear, { side: 'right', signal })
  list.speak(false)
  // Without a microphone the list goes on, and the reading isn't counted.
  if (reading.reason && reading.reason !== 'silent') return
  list.grade(reading.passed)
  void speaker?.react(reading.passed ? 'cheer' : 'think')
  stage.audio.playSfx(reading.passed ? 'music/right.mp3' : 'music/deng.mp3')
  play.recordAnswer(['Speaking', 'Listening'], reading.passed)
  await stage.clock.wait(1000)
}
