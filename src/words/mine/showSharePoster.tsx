import { useRef } from 'react'
import { notices } from '@/core/notices'
import type { ScreenState } from '@/core/screens/ScreenState'
import { childState } from '@/core/user/childState'
import { mayOpenChatApp } from '@/core/user/openChatApp'
import { LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { captureWidgetAsPng } from '@/ui/pictures/captureWidgetAsPng'
import { saveWidgetImageToAlbum } from '@/ui/pictures/saveWidgetImageToAlbum'
import { showOverlayPopup } from '@/ui/popups/popups'
import { QrCode } from '@/ui/qr/QrCode'
import { albumCovers } from './albumCovers'
import { fetchShareUrl, type OwnAlbum, type OwnPack, type PackHome } from './mineApi'

type Words = OwnPack | OwnAlbum | PackHome

const isAlbum = (words: Words): words is OwnAlbum => 'coverImageUrls' in words

/** The addresses of shared words that are known already; they stay valid. */
class SharedAddresses {
  byKey: Readonly<Record<string, string>> = {}
}
const addresses = childState(SharedAddresses)

/**
 * Shows a poster with a code for a friend, who gets the words with it. Where the code can't be loaded, there is no
 * poster, and the child is told why.
 */
export async function showSharePoster(page: ScreenState, words: Words): Promise<void> {
  debugLog(`showSharePoster xxx ${JSON.stringify(words)}`)
  const type = isAlbum(words) ? 'album' : 'pack'
  const id = words.reportShareId ?? ''
  const key = `${type} ${id}`
  if (!addresses.byKey[key]) {
    const reply = await page.ask(fetchShareUrl(id, type))
    if (!reply) return
    if (reply.ok && reply.result) addresses.byKey = { ...addresses.byKey, [key]: reply.result }
    else if (reply.errCode !== 'COMM_ERR') notices.toast(reply.msg || '二维码获取失败，请稍后重试')
  }
  const address = addresses.byKey[key]
  if (!address) return
  showOverlayPopup(close => <SharePoster words={words} address={address} close={close} />, { backCloses: true })
}

function SharePoster({ words, address, close }: { words: Words; address: string; close: () => void }) {
  const poster = useRef<HTMLDivElement>(null)
  const send = async (to: 'chat' | 'moments') => {
    if (poster.current && (await mayOpenChatApp())) await captureWidgetAsPng(poster.current, to)
  }
  return (
    <LayoutScreen
      layout="posterShare"
      fit="fitHeight"
      nodes={{
        frame_1171275673: () => (
          <div ref={poster} style={{ height: '100%' }}>
            <Poster words={words} address={address} />
          </div>
        ),
      }}
      taps={{
        'posterShare~noAction': close,
        'frame_1171275673~noAction': () => {},
        'ways~noAction': () => {},
        frame_1171275659: () => send('chat'),
        frame_1171275658: () => send('moments'),
        frame_1171275652: () => poster.current && saveWidgetImageToAlbum(poster.current, `${words.title}.png`),
      }}
    />
  )
}

function Poster({ words, address }: { words: Words; address: string }) {
  const texts = { title: words.title, teacher_name: words.name, '500词': `${words.wordCount}词` }
  const img_giver = words.headImageUrl || 'img_avatar_mr'
  const nodes = { comp_qrcode: () => <QrCode content={address} /> }
  if (!isAlbum(words))
    return (
      <LayoutScreen
        layout="wordPackShare"
        texts={{ ...texts, des: words.description }}
        pictures={{ img_boy: words.coverImageUrl ?? undefined, img_giver }}
        nodes={nodes}
      />
    )
  const covers = albumCovers(words.coverImageUrls)
  return (
    <LayoutScreen
      layout="albumShare"
      texts={{ ...texts, des: `${words.totalPackCount}个单词包` }}
      pictures={{ img_giver, ...covers.pictures }}
      shown={covers.shown}
      nodes={nodes}
    />
  )
}
