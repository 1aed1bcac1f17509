import { screen } from '@/core/screens/screen'
import { SkeletonCharacterView } from '@/media/animation'
import { RoleListPage } from './RoleListPage'
import './testPages.css'

export default screen(RoleListPage, ({ state: { roles, shownRole, show } }) => (
  <main className="stage-test">
    <h1>角色列表 ({roles.length})</h1>
    <div className="roles">
      <nav>
        {roles.map(([name, role]) => (
          <button key={name} type="button" aria-current={name === shownRole?.name} onClick={() => show(name, role)}>
            {name} <small>{[role.resdir, role.skin, role.zoom].filter(Boolean).join(' · ')}</small>
          </button>
        ))}
      </nav>
      {shownRole && (
        <SkeletonCharacterView
          key={shownRole.name}
          skeleton={shownRole.files}
          animation="idle"
          className="role"
          fit="contain"
        />
      )}
    </div>
  </main>
))
