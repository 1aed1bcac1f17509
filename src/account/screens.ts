import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

const phoneLogin = () => import('./signIn/PhoneLoginScreen')

const feedback = () => import('./feedback/FeedbackScreen')

type Choices = typeof import('./setup/QuestionScreens')
const choice =
  <Name extends keyof Choices>(name: Name) =>
  async () => ({ default: (await import('./setup/QuestionScreens'))[name] })

type Settings = typeof import('./settings/SettingsScreen')
const settings =
  <Name extends keyof Settings>(name: Name) =>
  async () => ({ default: (await import('./settings/SettingsScreen'))[name] })

type Profiles = typeof import('./profile/ProfileScreen')
const profile =
  <Name extends keyof Profiles>(name: Name) =>
  async () => ({ default: (await import('./profile/ProfileScreen'))[name] })

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/privacy_page': () => import('./launch/PrivacyScreen'),
  '/splash_page': () => import('./launch/SplashView'),
  '/one_key_login': () => import('./signIn/OneKeyLoginScreen'),
  '/phone_login': phoneLogin,
  '/phone_bind': phoneLogin,
  [legacyScreen('/phoneLogin')]: phoneLogin,
  '/Sex_stage': choice('sexScreen'),
  '/Name_stage': () => import('./setup/NameScreen'),
  '/nick_name': () => import('./setup/NicknameScreen'),
  '/birthday_stage': () => import('./setup/BirthdayScreen'),
  '/Age_stage': choice('ageScreen'),
  '/Englevel_stage': choice('abilityScreen'),
  '/Purpose_stage': choice('purposeScreen'),
  '/login_success': () => import('./greeting/LoginSuccessPage'),
  '/register_page': () => import('./setup/RegisterScreen'),
  '/user_stage': profile('profile'),
  '/user_stagereview': profile('profileInReview'),
  '/user_infomation': profile('profileToEdit'),
  [legacyScreen('/UserEdit')]: profile('profileToEdit'),
  '/Setting_stage': settings('learningSettings'),
  '/user_setting': settings('accountSettings'),
  '/confirm_stage': () => import('./removal/RemovalScreen'),
  '/confirm_page': () => import('./removal/RemovalCodeScreen'),
  '/createForm_page': feedback,
  [legacyScreen('/createFormPage')]: feedback,
  [legacyScreen('/loginPage')]: phoneLogin,
  [legacyScreen('/babyInfo')]: () => import('./setup/BabyInfoScreen'),
  '/choose_page': () => import('./islandChoice/IslandChoiceScreen'),
  '/UserComing_stage': () => import('./setup/RatingScreen'),
}
