import { print } from '@/platform/log'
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
  /** Without one the page slides up. "custom" leaves it to whoever navigates. */
  transition?: PageTransition | 'custom'
  /** What its screen gets; a missing or broken parameter throws. */
  args?: (parameters: LegacyParameters) => unknown
  /** Two paths may show one screen. */
  sameAs?: string
  /** What is asked for may have a page of its own. */
  leadsTo?: (parameters: LegacyParameters) => { path: string; args: unknown }
}

const lesson = (parameters: LegacyParameters) => ({ lesson: parameters.json('lesson') })
const printed = (id: number) => {
  print(`id===${id}`)
  return id
}
const phoneLoginTypes: Record<string, 'login' | 'bind'> = {
  'PhoneLoginType.login': 'login',
  'PhoneLoginType.bind': 'bind',
}

export const legacyRoutes: LegacyRouteHandler[] = [
  { path: '/', shows: 'island home', transition: 'none' },
  {
    path: 'parentHelper',
    shows: "parents' page with the family's teacher",
    args: () => ({ voice: 'add-parent-helper' }),
  },
  { path: '/showAds', shows: 'what is learnt here', transition: 'inFromRight' },
  { path: '/entertainment', shows: 'entertainment', transition: 'custom' },
  { path: '/lessonsPage', shows: 'lesson levels', transition: 'inFromRight' },
  {
    path: '/ActivitiesCenter',
    shows: 'in-app web page',
    transition: 'inFromRight',
    args: given => given.text('url'),
  },
  { path: '/UserEdit', shows: 'profile editing', transition: 'inFromRight' },
  {
    path: '/indexPage',
    shows: 'lesson by its id',
    transition: 'inFromRight',
    args: given => ({ lessonId: printed(given.whole('lessonId')) }),
  },
  {
    path: '/LessonContentPage',
    shows: 'older lesson content',
    transition: 'inFromRight',
    args: given => ({ ...lesson(given), settings: [11, 0, 0] }),
  },
  { path: '/LessonContentNewPage', shows: 'newer lesson content', transition: 'inFromRight', args: lesson },
  {
    path: '/bookContentPage',
    shows: 'picture-book content',
    transition: 'inFromBottom',
    args: given => ({ pictureBookId: printed(given.whole('pictureBookId')) }),
  },
  {
    path: '/LessonPreviewTestPage',
    shows: 'adventure lesson at a stage',
    transition: 'inFromBottom',
    args: given => ({ stage: given.whole('stage') }),
  },
  { path: '/classmateRankPage', shows: 'ranking of classmates', transition: 'inFromBottom' },
  { path: '/wordsCardPage', shows: 'word cards', transition: 'inFromRight' },
  { path: '/wordsChallengePage', shows: 'words challenge', transition: 'inFromRight' },
  { path: '/loginPage', shows: 'older login', transition: 'inFromRight' },
  { path: '/preLogin', shows: 'a lesson cover before login', transition: 'inFromRight' },
  { path: '/homePage', shows: 'island home', transition: 'inFromRight', sameAs: '/' },
  {
    path: '/storyPage',
    shows: 'game host',
    transition: 'inFromBottom',
    leadsTo: given => hostedPage({ path: given.text('path'), query: given.text('query') }),
  },
  {
    path: '/myPage',
    shows: 'my page with the study counts',
    transition: 'inFromBottom',
    args: given => ({ lessonStatus: given.json('lessonStatus') }),
  },
  {
    path: '/studyReportPage',
    shows: 'adventure lesson report',
    transition: 'inFromBottom',
    args: given => ({ lessonId: given.whole('lessonId') }),
  },
  {
    path: '/phoneLogin',
    shows: 'phone login',
    transition: 'fadeIn',
    args: given => ({ type: phoneLoginTypes[given.text('type')], tmpId: given.whole('tmpId') }),
  },
  {
    path: '/babyInfo',
    shows: 'about the child',
    transition: 'inFromBottom',
    args: given => ({ canback: given.whole('canback') }),
  },
  {
    path: '/minePage',
    shows: 'picture-book library',
    transition: 'inFromBottom',
    args: given => ({ param: given.optionalText('param'), bookBack: given.last('bookBack') === 'true' }),
  },
  {
    path: '/audioPlayPage',
    shows: 'audio stories',
    transition: 'inFromBottom',
    args: given => ({
      id: given.whole('id'),
      param: given.optionalText('param'),
      progress: Number(given.optionalText('progress') ?? 0),
      cover: given.optionalText('cover'),
    }),
  },
  { path: '/tvVideoList', shows: 'television', transition: 'inFromBottom' },
  { path: '/onAirPage', shows: 'what is on television', transition: 'inFromBottom' },
  { path: '/videoIntrolPage', shows: 'introduction videos', transition: 'inFromBottom' },
  { path: '/reportListPage', shows: 'study reports', transition: 'inFromBottom' },
  { path: '/rankPage', shows: 'medal ranking', transition: 'inFromBottom' },
  { path: 'intergralMall', shows: 'points mall', transition: 'custom' },
  { path: '/intergralMallCoin', shows: 'coins of the points mall', transition: 'cupertino' },
  { path: '/intergralMallDetail', shows: 'coin records', transition: 'cupertino' },
  { path: '/videoPage', shows: 'video feed', transition: 'custom' },
  { path: '/addressPage', shows: 'shipping address' },
  { path: '/VideoListPage', shows: "children's shows", transition: 'inFromBottom' },
  { path: '/createFormPage', shows: 'feedback' },
]
