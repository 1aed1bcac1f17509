/*
 * Celebrates a finished level with a sound and a certificate popup. After a lesson, celebrateLevel
 * decides whether the certificate is due and hands over to showCertificate, which can also be
 * called directly. The child's name and picture are gathered first and painted into the animation
 * once it has loaded.
 */
import type { CourseItem } from '@/core/study/courseItem'
import { courseNow, isStudied } from '@/core/study/studyApi'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { fillCertificateAnimation, VectorAnimationView } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { childPicture } from '@/ui/pictures/childFace'
import { saveWidgetImageToAlbum } from '@/ui/pictures/saveWidgetImageToAlbum'
import { askOverPage } from '@/ui/popups/popups'
import { isLastCourse } from './cardRules'

/**
 * Shows the certificate when the child comes back from the last course of a level; `before` is how the level stood when
 * it left.
 */
export async function celebrateLevel(level: string, before: readonly CourseItem[], item: CourseItem): Promise<void> {
  // The place in the level is tested first, so courseNow is asked only after a last course. Its
  // answer is needed because `item` still holds the state from before the lesson.
  if (isLastCourse(item, before) && isStudied(await courseNow(item))) await showCertificate(level)
}

/** Shows the certificate of a level, by the level's name. */
export function showCertificate(level: string): Promise<void> {
  void SoundEffectPlayer.instance.playEffect('music/fruit_machine_win.mp3')
  const card = {
    first: UserAccount.instance.student.name || '小朋友',
    second: `学完 ${level}`,
    picture: childPicture(),
  }
  // Filled by the ref below; a tap on `keep` does nothing while it is null.
  let paper: HTMLElement | null = null
  return askOverPage<void>(
    close => (
      <LayoutScreen
        layout="levelCertificate"
        fit="fitHeight"
        nodes={{
          // This div is what gets saved to the album, without the layout around it.
          certificate: () => (
            <div
              style={{ height: '100%' }}
              ref={view => {
                paper = view
              }}
            >
              <VectorAnimationView
                file="assets/kiv/flr/certificate.flr"
                animation="certificate"
                onLoaded={artwork => void fillCertificateAnimation(card, artwork)}
              />
            </div>
          ),
        }}
        taps={{ keep: () => paper && saveWidgetImageToAlbum(paper, `${level}.png`), go_on: () => close() }}
      />
    ),
    { backCloses: true },
  )
}
