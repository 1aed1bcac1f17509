import './messageMenuEntry.css'
import { useContext } from 'react'
import { type LegacyNavigation, legacyNavigate } from '@/core/routes/legacyRouter'
import type { LegacyLocation } from '@/core/routes/legacyRoutes'
import { PageStackContext } from '@/core/routes/PageContext'
import { PathImage } from '../pictures/PathImage'

interface Entry extends LegacyNavigation {
  picture: string
  path: LegacyLocation
}

const entries = {
  同学: { picture: 'ic_class_mate', path: '/classmateRankPage' },
  知识: { picture: 'ic_knowledge', path: '/entertainment', transition: 'inFromRight', transitionMs: 200 },
  单词卡: { picture: 'ic_world_card', path: '/wordsCardPage' },
} satisfies Record<string, Entry>

/** A button of the older home page, with a mark where something is new. */
export function ClassicHomeTab({ label, isNew }: { label: keyof typeof entries; isNew: boolean }) {
  const stack = useContext(PageStackContext)
  const { picture, path, ...change }: Entry = entries[label]
  const open = () => {
    if (stack) void legacyNavigate(stack, path, change)
  }
  return (
    <button type="button" className="bare message-menu-entry" onClick={open}>
      <PathImage path={`assets/kiv/images/${picture}.png`} width={240} />
      {isNew && <PathImage path="assets/kiv/images/ic_new_mesg.png" width={84} />}
      <span>{label}</span>
    </button>
  )
}
