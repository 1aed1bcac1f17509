import { type ReactNode, useEffect } from 'react'
import { LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import type { Rest } from './Rest'

type Answer = (given?: 'accepted') => void

/** Lays something over a home page as soon as that rests, and is done when it is gone. True where it was accepted. */
export async function showVisitor(rest: Rest, build: (answer: Answer) => ReactNode): Promise<boolean> {
  await rest.come()
  return new Promise(resolve => {
    const gone = () => resolve(false)
    const view = (dismiss: () => void) => (
      <Visitor gone={gone}>
        {build(given => {
          if (given) resolve(true)
          dismiss()
        })}
      </Visitor>
    )
    showOverlayPopup(view, { backCloses: true, comesByItself: true })
  })
}

/** Also the device's back sends it away. */
function Visitor({ gone, children }: { gone: () => void; children: ReactNode }) {
  useEffect(() => gone, [gone])
  return children
}

interface PosterProps {
  /** Its address. */
  picture: string
  button: string
  answer: Answer
  onPicture?: () => void
}

export const Poster = ({ picture, button, answer, onPicture }: PosterProps) => (
  <LayoutScreen
    layout="popWindow"
    fit="fitHeight"
    texts={{ 立享优惠: button }}
    nodes={{ comp_image_pop_free: () => <PosterPicture address={picture} /> }}
    taps={{
      btn_tcgb: () => answer(),
      frame_1171279489: () => answer('accepted'),
      'frame_2090052463~noAction': onPicture,
    }}
  />
)

/** Whole, whatever its shape. */
export const PosterPicture = ({ address }: { address: string }) => (
  <img src={address} alt="" style={{ width: '100%', height: '100%', objectFit: 'contain', borderRadius: 48 }} />
)

/** Before anything darkens. False where there is no such picture: nobody is to see an empty frame. */
export async function canBeDrawn(address: string): Promise<boolean> {
  const image = new Image()
  image.src = address
  return image.decode().then(
    () => true,
    () => false,
  )
}
