import { notices } from '@/core/notices'
import { cardPath, dialogueSoundPath } from '@/core/resources/courseAssets'
import { isChild, spokenPieces, withChildName } from '@/core/script/childName'
import type { DialogueItem } from '@/core/script/scriptItems'
import { AppState } from '@/core/startup/AppState'
import { wordToFileStem } from '@/core/texts'
import { UserAccount } from '@/core/user/UserAccount'
import { findRecording, saveRecordingCopy } from '@/media/speech'
import { debugLog } from '@/platform/log'
import { BubbleIconItem, bubbleColours, type LessonCharacter, type SpeechBubble } from '../stage'
import type { AssessView } from './AssessView'
import { hearLine } from './hearLine'
import type { Play } from './Play'

type Line = Omit<DialogueItem, 'type' | 'delay'>

interface LineOptions {
  /** Whether the child says the line too, in the speaker's place. */
  dub?: boolean
  /** Whether a tap on the bubble ends the line, so that the play goes on. */
  mayEnd?: boolean
  /** Called for a tap on the bubble of a question, which can be heard again. */
  onTap?: () => void
}

/** How often the child may try a line that it dubs. */
const dubbingTries = 3
const microphone = 'assets/x/images/mic.png'

/**
 * Somebody says a line: it takes its mood, acts, and speaks while the letters above it light up. Whoever has no figure is
 * heard all the same.
 */
export async function playLine(play: Play, line: Line, { dub, mayEnd, onTap }: LineOptions = {}): Promise<void> {
  const { stage, ui, counters } = play
  const name = (line.character || play.currentSpeakerName || 'moq').toLowerCase()
  // A line of the child's own role lights up in the child's bubble.
  const isOwn = isChild(name) && play.assessView !== undefined
  if (!isOwn) play.currentSpeakerName = name
  const text = line.text || line.voice || line.word || ''
  if (!text && !line.image) return
  const role = isOwn ? undefined : await stage.clock.during(stage.characters.get(name))
  if (role) {
    role.setActionState(line.state ?? '')
    if (line.action) await stage.clock.during(role.playAction(line.action))
  }
  const hidden = line.image && (line.image_only || line.tips)
  const end = () => {
    if (play.selectView || play.assessView) return
    stage.bubbles.removeAllItems()
    stage.audio.stopAll()
  }
  play.makeRoomFor(line.tips || ui.tips)
  const bubble = stage.showSpeechBubble(name, {
    text: hidden ? '' : text,
    picture: line.image && cardPath(line.image),
    onTap: mayEnd ? end : onTap,
  })
  // A word on the child's card lights up there, and needs no bubble.
  const isOnCard = isOwn || (play.assessView?.picture && play.assessView.text === text)
  const card = isOnCard ? play.assessView : undefined
  bubble.visible = !card
  if (onTap && !line.image) bubble.addSideItem(new BubbleIconItem('left', 'assets/x/images/img-replay.png'))
  const spoken: SpokenLine = { text, bubble, card, role, actionAfter: line.default_action }
  const own = play.voiceReplay && (await stage.clock.during(findRecording(recordingOf(play, text))))
  if (own) {
    await replay(play, spoken, own)
  } else {
    const voices = spokenPieces(text).map(piece => dialogueSoundPath(name, piece))
    await speak(play, spoken, voices, AppState.instance.globalSpeed)
  }
  if (text) counters.addWordCount(text)
  if (dub && !play.voiceReplay && text) await dubLine(play, spoken)
  bubble.markFinished()
}

/** A line with who says it, and where its letters light up. */
interface SpokenLine {
  text: string
  bubble: SpeechBubble
  card: AssessView | undefined
  role: LessonCharacter | undefined
  actionAfter: string | undefined
}

/**
 * Plays the voices of a line, one after the other. The role's mouth moves as long as they are heard, its own or the
 * child's; a slow tablet is late with both.
 */
async function speak({ stage }: Play, spoken: SpokenLine, voices: string[], speed: number): Promise<void> {
  const { bubble, card, role, actionAfter } = spoken
  let speaks = false
  let heardSeconds = 0
  for (const voice of voices) {
    if (bubble.destroyed || bubble.finished) break
    const before = heardSeconds
    const follow = (second: number) => {
      if (!speaks) void role?.speak()
      speaks = true
      heardSeconds = before + second
      bubble.hear(heardSeconds)
      card?.hear(bubble.heardLetters)
    }
    await stage.audio.playSingleAudio(voice, { speed, follow })
  }
  debugLog('_onComplete ::: ')
  await stage.clock.during(role?.endSpeaking(actionAfter) ?? Promise.resolve())
}

/** Plays a line in the child's own voice. */
function replay(play: Play, spoken: SpokenLine, recording: string): Promise<void> {
  debugLog(`新文件路径: ${recording}`)
  return speak(play, spoken, [recording], 1)
}

/** The child dubs the line. A recording that went well is kept, and heard once. */
async function dubLine(play: Play, spoken: SpokenLine): Promise<void> {
  const { stage, ui } = play
  const { text, bubble } = spoken
  const sign = new BubbleIconItem('left', microphone)
  bubble.addSideItem(sign)
  for (let tries = 0; tries < dubbingTries; tries++) {
    ui.bottomTips = '请语音输入为角色配音'
    bubble.resetHighlight()
    void sign.setImage(microphone)
    const said = withChildName(text, UserAccount.instance.nameInLessons)
    const reading = await hearLine(play, said, letters => {
      bubble.highlightedCount = letters
    })
    ui.bottomTips = ''
    if (reading.reason && reading.reason !== 'silent') return
    play.recordAnswer(['Speaking'], reading.passed)
    void sign.setImage(`assets/x/images/${reading.passed ? 'correct' : 'incorrect'}.webp`)
    if (reading.passed) {
      bubble.highlightAll()
      stage.audio.playSfx('music/right.mp3')
      const kept = await stage.clock.during(saveRecordingCopy(reading.voicePath, recordingOf(play, text)))
      if (kept) await replay(play, spoken, kept)
      else notices.toast('保存音频文件失败！')
      return
    }
    bubble.resetHighlightWithColour(bubbleColours.failed)
    stage.audio.playSfx('music/deng.mp3')
    await stage.clock.wait(2000)
  }
}

function recordingOf({ lesson: { level, name } }: Play, text: string): string {
  return `${level}_${name}_${wordToFileStem(text.toLowerCase())}`
}
