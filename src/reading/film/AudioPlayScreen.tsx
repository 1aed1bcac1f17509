import StoryPlayerScreen from '../park/StoryPlayerScreen'
import VideoFileScreen from './VideoFileScreen'

interface PlayArgs {
  id: number
  param?: string
  progress?: number
  cover?: string
}

/** Plays a film or a sound: a film has a page of its own, a sound is played in the listening park. */
export default function AudioPlayScreen({ args }: { args: PlayArgs }) {
  const param = args.param?.replaceAll("'", '')
  return param?.endsWith('.mp4') ? (
    <VideoFileScreen args={{ ...args, param }} />
  ) : (
    <StoryPlayerScreen args={{ ...args, param }} />
  )
}
