/*
 * Gives the samples their common frame, a titled section, and their common button.
 */
import type { ReactNode } from 'react'
import { TapScaleButton } from '@/layout'

interface SampleProps {
  title: string
  children: ReactNode
  wide?: boolean
  /** A darker ground, for paper cards. */
  tray?: boolean
}

/**
 * React leaves out a data attribute that is undefined, so the styles can select by its presence.
 */
export function Sample({ title, children, wide, tray }: SampleProps) {
  return (
    <section className="sample" data-wide={wide} data-tray={tray}>
      <h2>{title}</h2>
      {children}
    </section>
  )
}

export function Act({ label, onTap }: { label: string; onTap: () => unknown }) {
  return (
    <TapScaleButton className="act" onTap={onTap}>
      {label}
    </TapScaleButton>
  )
}
