import './call.css'
import type { ReactNode } from 'react'
import type { StageVideoPlayer } from '@/media/video/StageVideoPlayer'
import { VideoPlayerView } from '@/media/video/VideoPlayerView'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { PathImage } from '@/ui/pictures/PathImage'
import { ClassicImagePaths } from '../ClassicImagePaths'

/** The width that the telephone and three cards need, in design pixels. */
const leastWidth = 2208

/** The table with Jim's telephone on its left. On a narrow screen everything on it gets smaller. */
export const CallRoom = ({ children }: { children: ReactNode }) => (
  <DesignCanvas className="call-room" leastWidth={leastWidth}>
    <div className="call-table">{children}</div>
  </DesignCanvas>
)

/** The place beside Jim for the content of a page. */
export const BesideJim = ({ children }: { children: ReactNode }) => <div className="beside-jim">{children}</div>

/** Jim's film in its telephone, an otter of 600 x 1102 pixels. The parent may move it. */
export const TeachVideoView = ({ film, children }: { film?: StageVideoPlayer | undefined; children?: ReactNode }) => (
  <div className="telephone">
    <PathImage path={ClassicImagePaths.telephone} width={600} />
    <div className="glass">
      {film && <VideoPlayerView player={film} radius={72} />}
      {children}
      <i />
    </div>
  </div>
)
