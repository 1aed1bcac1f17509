import {
  array,
  boolean,
  type GenericSchema,
  integer,
  number,
  object,
  optional,
  pipe,
  record,
  string,
  transform,
  unknown,
} from 'valibot'
import { buildSettings } from '../buildSettings'
import type { PageTransition } from './PageStack'
import { missingLearnType, teachPageArguments, whackAMoleArguments } from './routeArguments'

/** A location of the app. Its screen comes from the room that registers one for the path. */
export interface MainRoute {
  path: string
  name?: string
  /** For people: the list of routes, and the plain page of a screen that isn't drawn yet. */
  shows: string
  /** Reads the one argument that the navigating screen passes. Without it, the argument is ignored. */
  args?: GenericSchema
  redirect?: () => string
  /** Why the page stays empty, as a toast. */
  refusal?: (args: unknown) => string | undefined
  transition?: PageTransition
  seeThrough?: boolean
}

const map = record(string(), unknown())
const whole = pipe(number(), integer())

function redirectToOneKeyLogin(): string {
  return '/one_key_login'
}

export const mainRoutes: MainRoute[] = [
  { path: '/seven_day_plan', shows: 'first-lesson report after the first dialogue lesson', args: map },
  { path: '/UserComing_stage', shows: 'new-user rating screen' },
  { path: '/assessment_report', shows: 'assessment report: overall evaluation and five dimensions', args: map },
  { path: '/StudyPlanPay_stage', shows: 'study-plan result page: week days, lesson count, level' },
  { path: '/StudyPlanFirst_stage', shows: 'study-plan page', args: optional(boolean()) },
  { path: '/StudyPlanScond_stage', shows: 'study-plan editing page' },
  { path: '/StudyPlanThird_stage', shows: 'study-plan items page' },
  { path: '/course_stage', shows: 'adventure level map', args: map },
  {
    path: '/mine_page',
    shows: 'picture-book library and listening shelves',
    args: pipe(
      string(),
      transform(param => ({ param, bookBack: false })),
    ),
  },
  { path: '/Listen_Park', shows: 'listening park' },
  { path: '/basiclevels_stage', shows: 'home stage with course cards' },
  { path: '/story', shows: 'embedded game page', args: map },
  {
    path: '/kiv',
    shows: 'the older screens, on a page stack of their own',
    args: optional(object({ initRoute: optional(string(), '/'), params: optional(map) }), {}),
  },
  { path: '/createForm_page', shows: 'feedback form' },
  {
    path: '/video_intro',
    shows: 'intro video with a skip button',
    args: optional(object({ btnText: optional(string(), '跳 过') }), {}),
  },
  { path: '/activities_center', shows: 'in-app web page', args: string() },
  { path: '/record_stage', shows: 'word study record', args: whole },
  { path: '/rank_stage', shows: 'weekly ranking' },
  { path: '/stars_rank', shows: 'weekly ranking of Levels 1 to 5' },
  { path: '/birthday_stage', shows: 'birthday choice with a date wheel' },
  { path: '/address_stage', shows: 'shipping address form' },
  { path: '/confirm_stage', shows: 'account removal with an SMS code' },
  { path: '/Setting_stage', shows: 'learning settings', args: whole },
  { path: '/LearnStart_stage', shows: 'learn-start level choice', args: array(whole) },
  { path: '/Purpose_stage', shows: 'learning-purpose question' },
  { path: '/Englevel_stage', shows: 'English-level question' },
  { path: '/Age_stage', shows: 'age-range question' },
  { path: '/Name_stage', shows: 'English-name choice' },
  { path: '/Sex_stage', shows: 'sex choice' },
  { path: '/user_stagereview', shows: 'user page, review variant' },
  { path: '/user_stage', shows: 'user page' },
  { path: '/game_stage', shows: 'game stage: two stacked layers and a selected index' },
  { path: '/wordslist_stage', shows: 'word list', args: whole },
  { path: '/beatswords_stage', shows: 'words home stage', args: whole },
  { path: '/wordspack_stage', shows: 'word-pack list', args: map },
  { path: '/album_stage', shows: 'word-pack introduction' },
  { path: '/learns_stage', shows: 'learning-stage home with the rule dialog', args: map },
  { path: '/units_stage', shows: 'unit choice', args: map },
  { path: '/home_stage', shows: 'home stage with the course map by level', args: optional(map) },
  { path: '/book_moudles', shows: 'unit content page', args: map },
  { path: '/level_test_page', shows: 'level-test details and points' },
  { path: '/book_stage', shows: 'book selection' },
  { path: '/level_stage', shows: 'course level map', args: map },
  { path: '/choose_page', shows: 'island choice: speaking, textbook practice, words' },
  { path: '/animation_test', name: 'animation_test', shows: 'animation variant test page' },
  {
    path: '/beat_words',
    name: 'beat_words',
    shows: 'beat-words game',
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
    shows: 'lesson player',
    args: teachPageArguments,
    refusal: missingLearnType,
  },
  {
    path: '/continuousLearningDetails',
    name: 'continuousLearningDetails',
    shows: 'continuous-days challenge',
    args: optional(map, {}),
  },
  { path: '/elasticRopeGame_page', name: 'elasticRopeGame_page', shows: 'elastic-rope game' },
  { path: '/jumperGame_page', name: 'jumperGame_page', shows: 'jumper game' },
  { path: '/role_page', name: 'role_page', shows: 'role game page' },
  { path: '/whackAMole_page', name: 'whackAMole_page', shows: 'whack-a-mole game', args: whackAMoleArguments },
  { path: '/coursesTest_page', name: 'coursesTest_page', shows: 'lesson debug start page' },
  {
    path: '/fps_page',
    name: 'fps_page',
    shows: 'frame-rate view of the game canvas, which plays a course line by line',
    args: optional(object({ level: string(), name: string() })),
  },
  { path: '/splash_page', name: 'splash_page', shows: 'splash screen' },
  { path: '/phone_bind', name: 'phone_bind', shows: 'phone binding', args: whole },
  { path: '/register_page', name: 'register_page', shows: 'sex choice of registration' },
  { path: '/nick_name', name: 'nick_name', shows: 'nickname choice' },
  {
    path: '/login_success',
    name: 'login_success',
    shows: 'login-success greeting that creates the learning profile',
    args: boolean(),
  },
  { path: '/lesson_description', name: 'lesson_description', shows: 'lesson description and level-test entry' },
  {
    path: '/lesson_result',
    name: 'lesson_result',
    shows: 'level-test result',
    args: optional(object({ type: optional(unknown()), data: optional(map) }), {}),
  },
  { path: '/level_select', name: 'level_select', shows: 'level choice and course board' },
  { path: '/flip_page', name: 'flip_page', shows: 'page-turning book demonstration' },
  { path: '/studyNotes', name: 'studyNotes', shows: 'study notes' },
  // Begins with the picture on which the launch ends.
  { path: '/one_key_login', name: 'one_key_login', shows: 'one-key login', transition: 'none' },
  { path: '/phone_login', name: 'phone_login', shows: 'phone login with SMS code' },
  { path: '/choose_publisher', name: 'choose_publisher', shows: 'textbook publisher choice' },
  { path: '/choose_bookversion', name: 'choose_bookversion', shows: 'textbook version choice', args: string() },
  {
    path: '/choose_books',
    name: 'choose_books',
    shows: 'textbook choice',
    args: optional(object({ series: optional(string()), publisher: optional(string()) }), {}),
  },
  { path: '/choose_units', name: 'choose_units', shows: 'textbook unit choice', args: string() },
  {
    path: '/multi_select',
    name: 'multi_select',
    shows: 'choice of the contents to learn',
    args: optional(object({ type: optional(whole), unitId: optional(whole), unitFullTitle: optional(string()) }), {}),
  },
  {
    path: '/open_units',
    name: 'open_units',
    shows: 'textbook-sync home of a unit',
    args: optional(object({ unitId: optional(whole), unitFullTitle: optional(string()) }), {}),
  },
  { path: '/school_name', name: 'school_name', shows: 'school name entry' },
  { path: '/grade_select', name: 'grade_select', shows: 'grade choice of the class-join form' },
  { path: '/classes_select', name: 'classes_select', shows: 'class-join form' },
  { path: '/username_select', name: 'username_select', shows: 'real-name entry of the class-join form' },
  { path: '/join_classes', name: 'join_classes', shows: 'my class', args: unknown() },
  { path: '/class_rank', name: 'class_rank', shows: 'class ranking; starts in its wait state' },
  { path: '/fix_name', name: 'fix_name', shows: 'class name change' },
  { path: '/learn_choose', name: 'learn_choose', shows: 'learning-steps page', args: map },
  { path: '/learn_review', name: 'learn_review', shows: 'weak-points review', args: map },
  { path: '/beat_mywords', name: 'beat_mywords', shows: 'word-pack home' },
  { path: '/qr_view_example', name: 'qr_view_example', shows: 'QR code scanner' },
  {
    path: '/word_pack',
    name: 'word_pack',
    shows: 'pack words or album detail',
    args: optional(object({ wordPackState: optional(unknown()), params: optional(map) }), {}),
  },
  { path: '/word_album', name: 'word_album', shows: 'word album' },
  { path: '/poster_share', name: 'post_share', shows: 'poster share pop-up', seeThrough: true },
  { path: '/word_pack_get', name: 'word_pack_get', shows: 'word pack received pop-up', seeThrough: true },
  {
    path: '/word_list',
    name: 'word_list',
    shows: 'word list with quick self-rating',
    args: object({ userWordPackId: string(), packTemplateId: string() }),
  },
  { path: '/user_infomation', name: 'user_infomation', shows: 'my profile' },
  { path: '/user_setting', name: 'user_setting', shows: 'user settings' },
  { path: '/rank_info', name: 'rank_info', shows: 'ranking information' },
  { path: '/privacy_page', name: 'privacy_page', shows: 'privacy and guardian consent; the initial location' },
  { path: '/confirm_page', name: 'confirm_page', shows: 'account removal confirmation with an SMS code' },
  { path: '/jewelry_store', name: 'jewelry_store', shows: 'gem store home' },
  { path: '/lxhd_pack', name: 'lxhd_pack', shows: 'streak-shield pack' },
  { path: '/topicbg_pack', name: 'topicbg_pack', shows: 'theme backgrounds' },
  { path: '/friend_pack', name: 'friend_pack', shows: 'rhythm partners' },
  { path: '/music_pack', name: 'music_pack', shows: 'rhythm music' },
  { path: '/bubble_test', name: 'bubble_test', shows: 'bubble game test page' },
  { path: '/font_test', name: 'font_test', shows: 'font test page' },
  { path: '/settings', name: 'settings', shows: 'never shown', redirect: redirectToOneKeyLogin },
  { path: '/camera_screen', name: '/CameraScreen', shows: 'camera screen' },
  {
    path: '/skeleton_test',
    shows: 'skeletal-animation test page',
    args: optional(
      object({ film: string(), skin: optional(string()), only: optional(string()), moments: optional(whole) }),
    ),
  },
  { path: '/figma_test', shows: 'layout test page', args: optional(map), transition: 'native' },
  ...(buildSettings.development
    ? [
        { path: '/elements', shows: 'every shared element in its states' },
        { path: '/elements_call', shows: 'every page of a lesson that Jim leads', args: optional(string()) },
      ]
    : []),
]
