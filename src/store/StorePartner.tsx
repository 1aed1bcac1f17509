import { useEffect, useState } from 'react'
import { SkeletonView, storePartner } from '@/media/animation'

/** The partner in use, in the flesh. */
export const StorePartner = ({ name }: { name: string | null | undefined }) => name && <Figure key={name} name={name} />

function Figure({ name }: { name: string }) {
  const [figure] = useState(() => storePartner(name))
  useEffect(() => () => figure.dispose(), [figure])
  return <SkeletonView player={figure} fit="contain" />
}
