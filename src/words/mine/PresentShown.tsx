import { useCallback, useState } from 'react'
import { Arriving } from '@/core/screens/Arriving'
import { LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { albumCovers } from './albumCovers'
import type { Present } from './mineApi'

/** A pack or an album that somebody gave to the child; it is shown once its pictures can be drawn. */
export function PresentShown({ present, accept }: { present: Present; accept: () => void }) {
  debugLog(`buildGiftPop xxxx ${JSON.stringify(present)}`)
  const isPack = present.type === 'pack'
  const [isWhole, setWhole] = useState(false)
  const come = useCallback(() => setWhole(true), [])
  if (!isPack) debugLog(`sssslllll ${present.coverImageUrls}`)
  const covers = albumCovers(present.coverImageUrls)
  return (
    <div style={{ position: 'absolute', inset: 0, visibility: isWhole ? undefined : 'hidden' }}>
      <Arriving onWhole={come}>
        <LayoutScreen
          layout="wordPackGet"
          fit="fitHeight"
          texts={{
            congratulation: isPack ? '恭喜你，单词包已领取成功！' : '恭喜你，专辑已领取成功！',
            title: present.title,
            des: isPack ? present.description : `单词包 ${present.collectPackCount}/${present.totalPackCount}`,
            '500词': `${isPack ? '' : '共'}${present.wordCount}词`,
            teacher_name: present.name,
          }}
          pictures={{
            img_boy: present.coverImageUrl ?? undefined,
            img_giver: present.headImageUrl || 'img_avatar_mr',
            ...covers.pictures,
          }}
          shown={{
            ...covers.shown,
            covers: !isPack && present.coverImageUrls.length > 0,
          }}
          taps={{ accept }}
        />
      </Arriving>
    </div>
  )
}
