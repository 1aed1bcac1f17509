import { ScreenState } from '@/core/screens/ScreenState'
import { loadRoles, type RoleConfig, roleFiles } from '@/core/script/roleTable'

/** Everybody who plays in the lessons, as the table of roles has them. */
export class RoleListPage extends ScreenState {
  roles: [name: string, role: RoleConfig][] = []
  /** Who is shown, and where its files lie. */
  shown?: { name: string; files: string } = undefined

  override async start(): Promise<void> {
    this.roles = Object.entries(await this.own(loadRoles()))
    const [first] = this.roles
    if (first) await this.show(...first)
  }

  async show(name: string, { resdir }: RoleConfig): Promise<void> {
    this.shown = { name, files: await this.own(roleFiles(resdir)) }
  }
}
