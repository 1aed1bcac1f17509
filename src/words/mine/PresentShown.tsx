import { LayoutScreen } from '@/layout'
import type { Present } from './mineApi'

/** A pack or an album that somebody gave to the child. */
export function PresentShown({ present, accept }: { present: Present; accept: () => void }) {
  const isPack = present.type === 'pack'
  const [first, second, third, fourth] = present.coverImageUrls
  return (
    <div style={{ position: 'absolute', inset: 0 }}>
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
          ...{ img_cover_1: first, img_cover_2: second, img_cover_3: third, img_cover_4: fourth },
        }}
        shown={{
          covers: !isPack && first !== undefined,
          img_cover_2: second !== undefined,
          img_cover_3: third !== undefined,
          img_cover_4: fourth !== undefined,
        }}
        taps={{ accept }}
      />
    </div>
  )
}
