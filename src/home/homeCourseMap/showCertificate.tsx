import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { fillCertificateAnimation, VectorAnimationView } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { childPicture } from '@/ui/pictures/childFace'
import { saveWidgetImageToAlbum } from '@/ui/pictures/saveWidgetImageToAlbum'
import { askOverPage } from '@/ui/popups/popups'

/** The child has done all courses of a level. */
export function showCertificate(level: number): Promise<void> {
  void SoundEffectPlayer.instance.playEffect('music/fruit_machine_win.mp3')
  const card = {
    first: UserAccount.instance.student.name || '小朋友',
    second: `学完 Level ${level}`,
    picture: childPicture(),
  }
  let paper: HTMLElement | null = null
  return askOverPage<void>(
    seen => (
      <LayoutScreen
        layout="levelCertificate"
        fit="fitHeight"
        nodes={{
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
        taps={{ keep: () => paper && saveWidgetImageToAlbum(paper, `Level ${level}.png`), go_on: () => seen() }}
      />
    ),
    { backCloses: true },
  )
}
