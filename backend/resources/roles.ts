import { roleNamed } from '../../design/skeletons/figures/roles'
import type { Figure } from '../../design/skeletons/kit/figure'
import { type FigureFiles, figureFiles } from '../../design/skeletons/kit/figureFiles'
import type { Recipe } from './Shelf'

/** The moments of each movement that are compared, to notice a changed one. */
const moments = [0, 0.2, 0.5, 0.8]

interface Role {
  figure: Figure
  from: string
  /** The figure's files, which are made once, as all are asked for together. */
  files?: Promise<FigureFiles>
}

const roles = new Map<string, Role>()

/** The recipe for a file of somebody on a lesson's stage: the picture, the list of its parts, or how they move. */
export function roleRecipe(name: string, kind: string): Recipe | undefined {
  const role = roles.get(name) ?? newRole(name)
  return (
    role && {
      from: role.from,
      make: async () => {
        role.files ??= figureFiles(role.figure, name)
        const { atlas, page, skeleton } = await role.files
        if (kind === 'png') return page
        return kind === 'atlas' ? atlas : skeleton
      },
    }
  )
}

function newRole(name: string): Role | undefined {
  const figure = roleNamed(name)
  if (!figure) return undefined
  const moves = Object.values(figure.animations).map(({ seconds, pose }) => [seconds, ...moments.map(pose)])
  const role = { figure, from: JSON.stringify([figure.skins, moves]) }
  roles.set(name, role)
  return role
}
