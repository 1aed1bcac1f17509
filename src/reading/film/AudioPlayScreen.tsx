import StoryPlayerScreen from '../park/StoryPlayerScreen'
import FilmScreen from './VideoFileScreen'

interface PlayArgs {
  id: number
  param?: string
  progress?: number
  cover?: string
}

/** Films have a page of their own; everything that is only heard plays on Moq's train. */
export default function AudioPlayScreen({ args }: { args: PlayArgs }) {
  const param = args.param?.replaceAll("'", '')
  return param?.endsWith('.mp4') ? (
    <FilmScreen args={{ ...args, param }} />
  ) : (
    <StoryPlayerScreen args={{ ...args, param }} />
  )
}
