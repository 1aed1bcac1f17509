import { ScreenState } from '@/core/screens/ScreenState'
import { loadRoleTable, type RoleConfig, roleFiles } from '@/core/script/roleTable'

/** A test page with all roles of the lessons, from the table of roles. */
export class RoleListPage extends ScreenState {
  roles: [name: string, role: RoleConfig][] = []
  /** The role that is shown, and the path of its files. */
  shownRole?: { name: string; files: string }

  override async start(): Promise<void> {
    this.roles = Object.entries(await this.own(loadRoleTable()))
    const [first] = this.roles
    if (first) await this.show(...first)
  }

  async show(name: string, { resdir }: RoleConfig): Promise<void> {
    this.shownRole = { name, files: await this.own(roleFiles(resdir)) }
  }
}
