import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

const phoneLogin = () => import('./signIn/PhoneLoginScreen')

const feedback = () => import('./feedback/FeedbackScreen')
const profileToEdit = async () => ({ default: (await import('./profile/ProfileScreen')).profileToEdit })

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/privacy_page': () => import('./launch/PrivacyScreen'),
  '/splash_page': () => import('./launch/SplashView'),
  '/one_key_login': () => import('./signIn/OneKeyLoginScreen'),
  '/phone_login': phoneLogin,
  '/phone_bind': phoneLogin,
  [legacyScreen('/phoneLogin')]: phoneLogin,
  '/Sex_stage': async () => ({ default: (await import('./setup/QuestionScreens')).sexScreen }),
  '/Name_stage': () => import('./setup/NameScreen'),
  '/nick_name': () => import('./setup/NicknameScreen'),
  '/birthday_stage': () => import('./setup/BirthdayScreen'),
  '/Age_stage': async () => ({ default: (await import('./setup/QuestionScreens')).ageScreen }),
  '/Englevel_stage': async () => ({ default: (await import('./setup/QuestionScreens')).abilityScreen }),
  '/Purpose_stage': async () => ({ default: (await import('./setup/QuestionScreens')).purposeScreen }),
  '/login_success': () => import('./greeting/LoginSuccessPage'),
  '/register_page': () => import('./setup/RegisterScreen'),
  '/user_stage': async () => ({ default: (await import('./profile/ProfileScreen')).profile }),
  '/user_stagereview': async () => ({ default: (await import('./profile/ProfileScreen')).profileInReview }),
  '/user_infomation': profileToEdit,
  [legacyScreen('/UserEdit')]: profileToEdit,
  '/Setting_stage': async () => ({ default: (await import('./settings/SettingsScreen')).learningSettings }),
  '/user_setting': async () => ({ default: (await import('./settings/SettingsScreen')).accountSettings }),
  '/confirm_stage': () => import('./removal/RemovalScreen'),
  '/confirm_page': () => import('./removal/RemovalCodeScreen'),
  '/createForm_page': feedback,
  [legacyScreen('/createFormPage')]: feedback,
  [legacyScreen('/loginPage')]: phoneLogin,
  [legacyScreen('/babyInfo')]: () => import('./setup/BabyInfoScreen'),
  '/choose_page': () => import('./islandChoice/IslandChoiceScreen'),
  '/UserComing_stage': () => import('./setup/RatingScreen'),
}
