import { print } from '@/platform/log'
import type { PhoneLoginType } from '../enumerations'
import { hostedPage } from './hostedPage'
import type { PageTransition } from './PageStack'

/** The first value of a query parameter, unless `all` values are asked for. */
export interface LegacyParameters {
  text(key: string): string
  optionalText(key: string): string | undefined
  whole(key: string): number
  json(key: string): unknown
  last(key: string): string | undefined
}

/** A location of the older screens. Their arguments travel as a query behind the path. */
export interface LegacyRouteHandler {
  path: string
  shows: string
  /** The page's transition; by default it slides up. "custom" leaves it to whoever navigates. */
  transition?: PageTransition | 'custom'
  /** Reads the argument of the screen; a missing or broken parameter throws. */
  args?: (parameters: LegacyParameters) => unknown
  /** The path whose screen this location shows, too. */
  sameAs?: string
  /** Another location of the app, which shows what is asked for. */
  leadsTo?: (parameters: LegacyParameters) => { path: string; args: unknown }
}

const lesson = (parameters: LegacyParameters) => ({ lesson: parameters.json('lesson') })
const printed = (id: number) => {
  print(`id===${id}`)
  return id
}
const phoneLoginTypes: Record<string, PhoneLoginType> = {
  'PhoneLoginType.login': 'login',
  'PhoneLoginType.bind': 'bind',
}

export const legacyRoutes = [
  { path: '/', shows: "the beginners' island: a path of lessons, and Moq who runs along", transition: 'none' },
  {
    path: 'parentHelper',
    shows: 'parents hear who helps them',
    args: () => ({ voice: 'add-parent-helper' }),
  },
  { path: '/showAds', shows: 'what is learnt here', transition: 'inFromRight' },
  { path: '/entertainment', shows: 'something to watch and something to sing', transition: 'custom' },
  { path: '/lessonsPage', shows: "the beginners' lessons as books, a shelf for each unit", transition: 'inFromRight' },
  {
    path: '/ActivitiesCenter',
    shows: 'a page of the web in a frame',
    transition: 'inFromRight',
    args: parameters => parameters.text('url'),
  },
  { path: '/UserEdit', shows: 'the profile, open for changes', transition: 'inFromRight' },
  {
    path: '/indexPage',
    shows: "the beginners' lessons of one unit",
    transition: 'inFromRight',
    args: parameters => ({ lessonId: printed(parameters.whole('lessonId')) }),
  },
  {
    path: '/LessonContentPage',
    shows: 'an adventure as an open book, with its four parts',
    transition: 'inFromRight',
    args: parameters => ({ ...lesson(parameters), settings: [11, 0, 0] }),
  },
  {
    path: '/LessonContentNewPage',
    shows: 'the trial adventure as an open book',
    transition: 'inFromRight',
    args: lesson,
  },
  {
    path: '/bookContentPage',
    shows: 'a picture book',
    transition: 'inFromBottom',
    args: parameters => ({ pictureBookId: printed(parameters.whole('pictureBookId')) }),
  },
  {
    path: '/LessonPreviewTestPage',
    shows: 'Jim on the telephone, who leads through an adventure',
    transition: 'inFromBottom',
    args: parameters => ({ stage: parameters.whole('stage') }),
  },
  { path: '/classmateRankPage', shows: 'how far the classmates are in their adventures', transition: 'inFromBottom' },
  { path: '/wordsCardPage', shows: 'the word cards that were won with lessons', transition: 'inFromRight' },
  { path: '/wordsChallengePage', shows: 'ten lessons whose words come back on the river', transition: 'inFromRight' },
  { path: '/loginPage', shows: 'signing in with a phone', transition: 'inFromRight' },
  { path: '/preLogin', shows: 'three things that a guest can try', transition: 'inFromRight' },
  { path: '/homePage', shows: "the beginners' island", transition: 'inFromRight', sameAs: '/' },
  {
    path: '/storyPage',
    shows: 'a game of our own in a frame',
    transition: 'inFromBottom',
    leadsTo: parameters => hostedPage({ path: parameters.text('path'), query: parameters.text('query') }),
  },
  {
    path: '/myPage',
    shows: 'all that belongs to the child, on two shelves',
    transition: 'inFromBottom',
    args: parameters => ({ lessonStatus: parameters.json('lessonStatus') }),
  },
  {
    path: '/studyReportPage',
    shows: 'the letter of one adventure',
    transition: 'inFromBottom',
    args: parameters => ({ lessonId: parameters.whole('lessonId') }),
  },
  {
    path: '/phoneLogin',
    shows: 'signing in with a phone',
    transition: 'fadeIn',
    args: parameters => ({ type: phoneLoginTypes[parameters.text('type')], tmpId: parameters.whole('tmpId') }),
  },
  {
    path: '/babyInfo',
    shows: 'setting up: all questions on one page',
    transition: 'inFromBottom',
    args: parameters => ({ canback: parameters.whole('canback') }),
  },
  {
    path: '/minePage',
    shows: 'the library: picture books, or stories and songs to hear',
    transition: 'inFromBottom',
    args: parameters => ({ param: parameters.optionalText('param'), bookBack: parameters.last('bookBack') === 'true' }),
  },
  {
    path: '/audioPlayPage',
    shows: "a story or song on Moq's train",
    transition: 'inFromBottom',
    args: parameters => ({
      id: parameters.whole('id'),
      param: parameters.optionalText('param'),
      progress: Number(parameters.optionalText('progress') ?? 0),
      cover: parameters.optionalText('cover'),
    }),
  },
  { path: '/tvVideoList', shows: 'the television: all that can be watched', transition: 'inFromBottom' },
  { path: '/onAirPage', shows: 'what is on television for everybody at this moment', transition: 'inFromBottom' },
  { path: '/videoIntrolPage', shows: 'films that tell new parents of the app', transition: 'inFromBottom' },
  { path: '/reportListPage', shows: 'the letters of all adventures', transition: 'inFromBottom' },
  { path: '/rankPage', shows: 'who has won the most stars and medals in adventures', transition: 'inFromBottom' },
  { path: 'intergralMall', shows: 'the points mall: real things for coins', transition: 'custom' },
  { path: '/intergralMallCoin', shows: 'where coins come from', transition: 'cupertino' },
  { path: '/intergralMallDetail', shows: "every change of the child's coins", transition: 'cupertino' },
  { path: '/videoPage', shows: 'films of the web in a frame', transition: 'custom' },
  { path: '/addressPage', shows: 'where prizes are sent' },
  { path: '/VideoListPage', shows: 'children tell of themselves in English', transition: 'inFromBottom' },
  { path: '/createFormPage', shows: 'a letter to those who make the app' },
] as const satisfies readonly LegacyRouteHandler[]

type Route = (typeof legacyRoutes)[number]
export type LegacyLocation = Route['path']
/** A location, with the arguments of its screen where it has some. */
export type LegacyAddress = LegacyLocation | `${LegacyLocation}?${string}`
/** What each of the older screens gets, as its route has read it. Where a route leads on, its screen is for others. */
export type LegacyArguments = {
  [One in Route as One['path']]: One extends { args: (parameters: never) => infer Given }
    ? Given
    : One extends { leadsTo: unknown }
      ? never
      : undefined
}
