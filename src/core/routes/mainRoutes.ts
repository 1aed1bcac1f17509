import {
  array,
  boolean,
  fallback,
  type GenericSchema,
  type InferInput,
  type InferOutput,
  looseObject,
  number,
  object,
  optional,
  picklist,
  pipe,
  record,
  string,
  transform,
  unknown,
} from 'valibot'
import { buildSettings } from '../buildSettings'
import { optionalText, whole } from '../net/fields'
import { amount } from '../script/fields'
import { courseItem } from '../study/courseItem'
import type { PageTransition } from './PageStack'
import {
  classicScreenArguments,
  courseMapArguments,
  missingLearnType,
  ownPacksArguments,
  sevenDaysArguments,
  teachPageArguments,
  unitArguments,
  unitContentArguments,
  weakPointsArguments,
  whackAMoleArguments,
} from './routeArguments'

/** A location of the app. Its screen comes from the room that registers one for the path. */
export interface MainRoute {
  path: string
  name?: string
  /** What the page shows, in words: for the list of routes, and for the plain page of a screen that isn't drawn yet. */
  shows: string
  /** Reads the one argument that the navigating screen passes. Without it, the argument is ignored. */
  args?: GenericSchema
  redirect?: () => string
  /** The reason why the page stays empty, as a toast. */
  refusal?: (args: unknown) => string | undefined
  transition?: PageTransition
  seeThrough?: boolean
}

const map = record(string(), unknown())

function redirectToOneKeyLogin(): string {
  return '/one_key_login'
}

export const mainRoutes = [
  {
    path: '/seven_day_plan',
    shows: 'the letter after the first lesson, with what the next seven days bring',
    args: sevenDaysArguments,
  },
  { path: '/UserComing_stage', shows: 'where a new child is placed by what it can say' },
  {
    path: '/assessment_report',
    shows: "what a course has shown of the child's speaking, for its parents",
    args: courseItem,
  },
  { path: '/StudyPlanPay_stage', shows: 'what the saved study plan leads to' },
  { path: '/StudyPlanFirst_stage', shows: "the study plan's form, first page: the level", args: optional(boolean()) },
  { path: '/StudyPlanScond_stage', shows: "the study plan's form, second page: days, and how much on each" },
  { path: '/StudyPlanThird_stage', shows: 'three signs along the river: when the study plan reaches each level' },
  { path: '/course_stage', shows: 'the steps of one course, or the four parts of an adventure', args: courseItem },
  {
    path: '/mine_page',
    shows: 'the library: picture books, or stories and songs to hear',
    args: pipe(
      string(),
      transform(param => ({ param, bookBack: false })),
    ),
  },
  { path: '/Listen_Park', shows: "Moq's train of stories and songs" },
  { path: '/basiclevels_stage', shows: "home with the course's steps on the jetty" },
  { path: '/story', shows: 'a game of the web in a frame', args: map },
  {
    path: '/kiv',
    shows: 'the older screens, on a page stack of their own',
    args: classicScreenArguments,
  },
  { path: '/createForm_page', shows: 'a letter to those who make the app' },
  {
    path: '/video_intro',
    shows: "Moq's greeting film",
    args: optional(object({ btnText: optional(string(), '跳 过') }), {}),
  },
  { path: '/activities_center', shows: 'a page of the web in a frame: campaigns, posters, forms', args: string() },
  { path: '/record_stage', shows: 'how well the words of a pack are known, and when each comes back', args: whole },
  { path: '/rank_stage', shows: 'the weekly ranking' },
  { path: '/stars_rank', shows: "the weekly ranking of the beginners' levels" },
  { path: '/birthday_stage', shows: 'setting up: the birthday' },
  { path: '/address_stage', shows: 'where prizes are sent' },
  { path: '/confirm_stage', shows: 'removing the account: what is lost' },
  { path: '/Setting_stage', shows: 'the settings, open at learning', args: whole },
  { path: '/LearnStart_stage', shows: 'where a child begins: at a level, or with its textbook', args: array(whole) },
  { path: '/Purpose_stage', shows: 'setting up: why the child learns' },
  { path: '/Englevel_stage', shows: 'setting up: how much English it knows' },
  { path: '/Age_stage', shows: 'setting up: its age' },
  { path: '/Name_stage', shows: 'setting up: its English name' },
  { path: '/Sex_stage', shows: 'setting up: boy or girl' },
  { path: '/user_stagereview', shows: "the profile, as an app store's reviewers see it" },
  { path: '/user_stage', shows: 'the profile' },
  { path: '/game_stage', shows: 'the music of the rhythm game, and who dances to it' },
  { path: '/wordslist_stage', shows: 'every word of a pack, and how the child judged it', args: whole },
  { path: '/beatswords_stage', shows: 'home of the word area, with the pack that is being learnt', args: whole },
  {
    path: '/wordspack_stage',
    shows: 'the packs of a word album; one after the other opens',
    args: looseObject({ albumId: number() }),
  },
  { path: '/album_stage', shows: 'all word albums' },
  { path: '/learns_stage', shows: 'home of a textbook unit: its way, step by step', args: unitArguments },
  {
    path: '/units_stage',
    shows: 'where the class is in its textbook',
    args: looseObject({ fullShortname: string(), title: optionalText }),
  },
  {
    path: '/home_stage',
    shows: 'home with one course at a time, each in the place of its story',
    args: courseMapArguments,
  },
  { path: '/book_moudles', shows: 'what to learn of a textbook module', args: unitContentArguments },
  { path: '/level_test_page', shows: 'all levels along one way, with what the child has shown on each' },
  { path: '/book_stage', shows: "finding the child's textbook among all" },
  { path: '/level_stage', shows: 'all courses of a level on a wall, and the way to all other levels', args: map },
  { path: '/choose_page', shows: 'the islands: speaking, textbook or words' },
  { path: '/animation_test', name: 'animation_test', shows: 'developers: components that act' },
  {
    path: '/beat_words',
    name: 'beat_words',
    shows: 'the rhythm game with words',
    args: object({
      data: map,
      sessionType: string(),
      stuPackId: whole,
      packId: whole,
      courseId: whole,
      music: string(),
      totalTime: whole,
      unitID: optional(whole),
      moduleIndex: optional(whole),
      totalModuleCount: optional(whole),
    }),
  },
  {
    path: '/teach_page',
    name: 'teach_page',
    shows: 'a lesson',
    args: teachPageArguments,
    refusal: missingLearnType,
  },
  {
    path: '/continuousLearningDetails',
    name: 'continuousLearningDetails',
    shows: 'the calendar of days in a row, and the friend whom they bring',
    args: optional(map, {}),
  },
  { path: '/elasticRopeGame_page', name: 'elasticRopeGame_page', shows: 'developers: an elastic rope' },
  { path: '/jumperGame_page', name: 'jumperGame_page', shows: 'developers: a jumping game' },
  { path: '/role_page', name: 'role_page', shows: 'developers: the roles of the lessons' },
  { path: '/whackAMole_page', name: 'whackAMole_page', shows: "the moles' game with words", args: whackAMoleArguments },
  {
    path: '/coursesTest_page',
    name: 'coursesTest_page',
    shows: 'developers: any lesson script, from any of its scenes',
  },
  {
    path: '/fps_page',
    name: 'fps_page',
    shows: 'developers: pictures per second, while a course plays line by line',
    args: optional(object({ level: string(), name: string() })),
  },
  { path: '/splash_page', name: 'splash_page', shows: 'Moq while the app starts' },
  { path: '/phone_bind', name: 'phone_bind', shows: 'a phone for an account of the chat app', args: whole },
  { path: '/register_page', name: 'register_page', shows: 'the first question to whoever is new: boy or girl' },
  { path: '/nick_name', name: 'nick_name', shows: "the child's English name on a badge: to read, hear and change" },
  {
    path: '/login_success',
    name: 'login_success',
    shows: 'the greeting after signing in',
    args: boolean(),
  },
  { path: '/lesson_description', name: 'lesson_description', shows: 'what a round of the level test brings' },
  {
    path: '/lesson_result',
    name: 'lesson_result',
    shows: 'the result of a round of the level test',
    args: optional(object({ type: optional(unknown()), data: optional(map) }), {}),
  },
  { path: '/level_select', name: 'level_select', shows: "the board: a level's courses, pinned on it sheet by sheet" },
  { path: '/flip_page', name: 'flip_page', shows: 'developers: a book that turns its leaves' },
  { path: '/studyNotes', name: 'studyNotes', shows: 'the study notes, a diary of what was learnt' },
  // No transition: the page begins with the picture on which the launch ends.
  { path: '/one_key_login', name: 'one_key_login', shows: 'signing in', transition: 'none' },
  { path: '/phone_login', name: 'phone_login', shows: 'signing in with a phone and the code that is sent to it' },
  { path: '/choose_publisher', name: 'choose_publisher', shows: "the child's textbook: its publisher" },
  {
    path: '/choose_bookversion',
    name: 'choose_bookversion',
    shows: "the child's textbook: its series",
    args: string(),
  },
  {
    path: '/choose_books',
    name: 'choose_books',
    shows: "the child's textbook: the book",
    args: optional(object({ series: optional(string()), publisher: optional(string()) }), {}),
  },
  { path: '/choose_units', name: 'choose_units', shows: "the child's textbook: where the class is", args: string() },
  {
    path: '/multi_select',
    name: 'multi_select',
    shows: "which texts, words or talks of a unit go into the evening's list",
    args: optional(object({ type: optional(whole), unitId: optional(whole), unitFullTitle: optional(string()) }), {}),
  },
  {
    path: '/open_units',
    name: 'open_units',
    shows: "the evening's list: what is learnt of a textbook unit after class",
    args: optional(object({ unitId: optional(whole), unitFullTitle: optional(string()) }), {}),
  },
  { path: '/school_name', name: 'school_name', shows: 'joining a class: the school' },
  { path: '/grade_select', name: 'grade_select', shows: 'joining a class: the year' },
  { path: '/classes_select', name: 'classes_select', shows: 'joining a class: its number' },
  { path: '/username_select', name: 'username_select', shows: "joining a class: the child's real name" },
  {
    path: '/join_classes',
    name: 'join_classes',
    shows: 'the class while it still gathers classmates',
    args: fallback(picklist(['wait', 'invite', 'success']), 'wait'),
  },
  { path: '/class_rank', name: 'class_rank', shows: 'the class by what each has learnt' },
  { path: '/fix_name', name: 'fix_name', shows: 'another name for the class' },
  {
    path: '/learn_choose',
    name: 'learn_choose',
    shows: 'from a card of the board to its lesson: the words come first',
    args: looseObject({ courseId: amount }),
  },
  {
    path: '/learn_review',
    name: 'learn_review',
    shows: 'what was hard in a lesson, once more',
    args: weakPointsArguments,
  },
  { path: '/beat_mywords', name: 'beat_mywords', shows: "home of the child's own words" },
  { path: '/qr_view_example', name: 'qr_view_example', shows: 'reads a code with the camera' },
  {
    path: '/word_pack',
    name: 'word_pack',
    shows: "the child's own word packs",
    args: ownPacksArguments,
  },
  { path: '/word_album', name: 'word_album', shows: "the child's own word albums" },
  { path: '/poster_share', name: 'post_share', shows: 'a poster of a word pack, to give away', seeThrough: true },
  { path: '/word_pack_get', name: 'word_pack_get', shows: 'a word pack that was given to the child', seeThrough: true },
  {
    path: '/word_list',
    name: 'word_list',
    shows: "the words of a pack of the child's own",
    args: object({ userWordPackId: string(), packTemplateId: string() }),
  },
  { path: '/user_infomation', name: 'user_infomation', shows: 'the profile, open for changes' },
  { path: '/user_setting', name: 'user_setting', shows: 'the settings, open at the account' },
  { path: '/rank_info', name: 'rank_info', shows: 'what the weekly ranking counts' },
  { path: '/privacy_page', name: 'privacy_page', shows: "the guardian's consent; the first page of all" },
  { path: '/confirm_page', name: 'confirm_page', shows: 'removing the account: the code that comes to the phone' },
  { path: '/jewelry_store', name: 'jewelry_store', shows: 'the gem store' },
  { path: '/lxhd_pack', name: 'lxhd_pack', shows: "the gem store's shields for days in a row" },
  { path: '/topicbg_pack', name: 'topicbg_pack', shows: "the gem store's wallpapers" },
  { path: '/friend_pack', name: 'friend_pack', shows: "the gem store's partners for the rhythm game" },
  { path: '/music_pack', name: 'music_pack', shows: "the gem store's music for the rhythm game" },
  { path: '/bubble_test', name: 'bubble_test', shows: 'developers: bubbles that fall and float' },
  { path: '/font_test', name: 'font_test', shows: 'developers: every font' },
  { path: '/settings', name: 'settings', shows: 'never shown', redirect: redirectToOneKeyLogin },
  { path: '/camera_screen', name: '/CameraScreen', shows: 'the child photographs what it has written' },
  {
    path: '/skeleton_test',
    shows: 'developers: any figure and its motions',
    args: optional(
      object({ film: string(), skin: optional(string()), only: optional(string()), moments: optional(whole) }),
    ),
  },
  { path: '/figma_test', shows: 'developers: any layout', args: optional(map), transition: 'native' },
  ...(buildSettings.development
    ? ([
        { path: '/elements', shows: 'every shared element in its states' },
        { path: '/elements_call', shows: 'every page of a lesson that Jim leads', args: optional(string()) },
      ] as const)
    : []),
] as const satisfies readonly MainRoute[]

type Route = (typeof mainRoutes)[number]
export type PageLocation = Route['path']
export const isPageLocation = (text: string): text is PageLocation => mainRoutes.some(({ path }) => path === text)

/** The argument with which a page is opened. A new "_reload" value asks for a fresh page. */
export type ArgsAt<At extends PageLocation> =
  | (Extract<Route, { path: At }> extends { args: infer Shape extends GenericSchema } ? InferInput<Shape> : undefined)
  | { _reload: number }
/** What each page gets, as its route has read it. */
export type PageArguments = {
  [One in Route as One['path']]: One extends { args: infer Shape extends GenericSchema }
    ? InferOutput<Shape>
    : undefined
}
