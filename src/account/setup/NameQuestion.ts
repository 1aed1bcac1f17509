/*
 * Keeps the child's name while it is typed, picked from proposals or listened to, both for the
 * question page and for the badge page. Typed text is filtered by nameIn, while a chosen proposal
 * is taken as it stands and spoken at once. The inherited goOn saves the trimmed name.
 */
import { AppState } from '@/core/startup/AppState'
import { fetchBabyNames, saveStudentInfo } from '@/core/user/childApi'
import { profileSetup } from '@/core/user/profileSetup'
import { UserAccount } from '@/core/user/UserAccount'
import { OneVoice } from '@/media/sound/OneVoice'
import { SetupQuestion } from './SetupQuestion'
import { nameIn, namesFor, type SetupPage } from './setupRules'

/** The question for the name by which the figures in the lessons call the child. */
export class NameQuestion extends SetupQuestion {
  protected readonly page: SetupPage = '/Name_stage'
  name = UserAccount.instance.student.name ?? ''
  writing = false
  proposals = namesFor(UserAccount.instance.student.sex)
  private readonly voice = new OneVoice()

  get answered(): boolean {
    return this.name.trim() !== ''
  }

  type(text: string): void {
    this.name = nameIn(text)
  }

  choose(name: string): void {
    this.name = name
    this.writing = false
    this.listen()
  }

  write(writing: boolean): void {
    this.writing = writing
  }

  listen(): void {
    // The sound's file name is built from the name: "Mary Ann" becomes moq_mary_ann.mp3. A blank
    // name plays nothing.
    const sound = this.name.trim().toLowerCase().replaceAll(' ', '_')
    if (sound) void this.voice.say(`courses/sounds/dialogues/moq_${sound}.mp3`, AppState.instance.globalSpeed)
  }

  protected keep(): Promise<boolean> {
    // The sex goes along because a new child's sex question leaves its saving to this step.
    return saveStudentInfo({ name: this.name.trim(), sex: UserAccount.instance.student.sex })
  }
}

/** The page with the child's name on a badge, where it can be read, heard and changed. */
export class NicknamePage extends NameQuestion {
  protected override readonly page = '/nick_name'
  /**
   * Replaces the occasion worked out by the base class. The profile flag is read once, while the
   * page is built, so it must be set before the route opens.
   */
  protected override readonly occasion = { newUser: false, chain: false, edits: profileSetup.nameEditFromProfile }

  override start(): void {
    super.start()
    // An empty name is filled before the request, so the badge doesn't wait for the server's
    // proposals.
    this.name ||= this.proposals[0] ?? ''
    void this.loadProposals()
  }

  private async loadProposals(): Promise<void> {
    const reply = await this.ask(fetchBabyNames(UserAccount.instance.student.sex === 'boy' ? 'boy' : 'girl'))
    // An empty or missing result leaves the built-in proposals in place.
    if (reply?.result?.length) this.proposals = reply.result
  }

  another(): void {
    const { proposals, name } = this
    // A name that was typed has index -1, so the first proposal follows; after the last one it
    // starts over. With no proposals the name stays.
    this.choose(proposals[(proposals.indexOf(name) + 1) % proposals.length] ?? name)
  }
}
