/*
 * Makes a thumbnail of each skin with a player of its own, separate from the sprite on the stage.
 * A tap marks the skin here and hands its name to the caller, which dresses the figure.
 */
import { useEffect, useState } from 'react'
import { SkeletonPlayer } from '../SkeletonPlayer'

interface SkinPreviewsProps {
  /** The path of the figure's files. */
  figure: string
  wear: (skin: string) => void
}

/** Shows the skins of a figure; a tap puts one on. */
export function SkinPreviews({ figure, wear }: SkinPreviewsProps) {
  const [previews, setPreviews] = useState<[skin: string, picture: OffscreenCanvas][]>([])
  const [wornSkin, setWornSkin] = useState('')
  useEffect(() => {
    const player = new SkeletonPlayer(figure)
    // Loading can end after the figure has changed or the list has gone; the flag then keeps old
    // pictures from replacing newer ones.
    let left = false
    void player.loaded.then(() => {
      if (left) return
      setWornSkin('')
      const found: typeof previews = []
      for (const skin of player.skins) {
        // The default skin gets no entry, nor does a skin without a thumbnail.
        const picture = skin === 'default' ? undefined : player.thumbnail(skin)
        if (picture) found.push([skin, picture])
      }
      setPreviews(found)
    })
    return () => {
      left = true
      player.dispose()
    }
  }, [figure])
  return (
    <ul>
      {previews.map(([skin, picture]) => (
        <li
          key={skin}
          aria-current={skin === wornSkin}
          onClick={() => {
            setWornSkin(skin)
            wear(skin)
          }}
        >
          <canvas ref={view => paint(view, picture)} width={picture.width} height={picture.height} />
          {skin}
        </li>
      ))}
    </ul>
  )
}

function paint(view: HTMLCanvasElement | null, picture: OffscreenCanvas): void {
  // React calls the inline ref again at each render, with null first, so the canvas is cleared
  // before the picture is drawn once more.
  const context = view?.getContext('2d')
  context?.clearRect(0, 0, picture.width, picture.height)
  context?.drawImage(picture, 0, 0)
}
