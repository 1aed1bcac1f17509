import { legacyScreen, type ScreenLoader } from '@/core/routes/screenRegister'

const phoneLogin: ScreenLoader = () => import('./signIn/PhoneLoginScreen')

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/privacy_page': () => import('./launch/PrivacyScreen'),
  '/splash_page': () => import('./launch/SplashScreen'),
  '/one_key_login': () => import('./signIn/OneKeyLoginScreen'),
  '/phone_login': phoneLogin,
  '/phone_bind': phoneLogin,
  [legacyScreen('/phoneLogin')]: phoneLogin,
}
