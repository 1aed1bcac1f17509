import type { ReactNode } from 'react'
import { LayoutScreen } from '@/layout'
import { askOverPage } from '@/ui/popups/popups'
import type { Rest } from './Rest'

export type Answer = (given?: 'accepted') => void

/** Shows a visitor over a home page as soon as that rests. Done when it is closed; true where the child has accepted it. */
export async function showVisitor(rest: Rest, build: (answer: Answer) => ReactNode): Promise<boolean> {
  await rest.come()
  const answer = await askOverPage<'accepted' | undefined>(build, { backCloses: true, comesByItself: true })
  return answer === 'accepted'
}

interface PosterProps {
  answer: Answer
  /** The label of the button; without one there is only the cross to close the poster. */
  button?: string
  onAccept?: () => void
  onPicture?: () => void
  /** The address of the poster's picture, or what stands in its place. */
  picture?: string
  children?: ReactNode
}

export const Poster = ({ answer, button, onAccept, onPicture, picture, children }: PosterProps) => (
  <LayoutScreen
    layout="popWindow"
    fit="fitHeight"
    texts={{ 立享优惠: button }}
    shown={{ frame_1171279489: button !== undefined }}
    nodes={{ comp_image_pop_free: () => children ?? <PosterPicture address={picture ?? ''} /> }}
    taps={{
      btn_tcgb: () => answer(),
      frame_1171279489: onAccept ?? (() => answer('accepted')),
      'frame_2090052463~noAction': onPicture,
    }}
  />
)

/** A poster's picture, shown whole whatever its shape. */
export const PosterPicture = ({ address }: { address: string }) => (
  <img src={address} alt="" style={{ width: '100%', height: '100%', objectFit: 'contain', borderRadius: 48 }} />
)

/** Loads a poster's picture before anything darkens. False where it can't be had: nobody should see an empty frame. */
export async function canBeDrawn(address: string): Promise<boolean> {
  const image = new Image()
  image.src = address
  return image.decode().then(
    () => true,
    () => false,
  )
}
