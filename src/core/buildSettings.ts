const env = import.meta.env ?? {}

/** What differs between builds: addresses and the keys of outside services. Set as `VITE_…` when the app is built. */
export const buildSettings = {
  /** The base addresses of the two services; empty: where the app itself comes from. */
  apiBaseAddress: text(env.VITE_API_ADDRESS, ''),
  formApiBaseAddress: text(env.VITE_FORM_API_ADDRESS, ''),
  resourceAddress: text(env.VITE_RESOURCE_ADDRESS, `${globalThis.location?.origin ?? ''}/resources`),
  /** Where recordings and photos are uploaded to. */
  storageAddress: text(env.VITE_STORAGE_ADDRESS, '/storage'),
  /** Shows the code that a parent scans to sign in. */
  scanLoginPage: text(env.VITE_SCAN_LOGIN_PAGE, '/v1/scan'),
  /** The address of pages that are shared with other parents. */
  webAddress: text(env.VITE_WEB_ADDRESS, globalThis.location?.origin ?? ''),
  /** The address of the campaigns that children can play on the web, and of their films. */
  activityAddress: text(env.VITE_ACTIVITY_ADDRESS, '/qyv-web/story/index.html'),
  videoPageAddress: text(env.VITE_VIDEO_PAGE_ADDRESS, '/qyv-web/tvq/index.html#/pages/video/index?'),
  /** The television's programme on the web server: it is the same for everybody, and needs no sign-in. */
  programmeAddress: text(env.VITE_PROGRAMME_ADDRESS, '/loopVideo'),
  /** The film that runs before whatever plays on the television page. */
  openingFilm: text(env.VITE_OPENING_FILM, '/assets/kiv/video/opening.mp4'),
  /** The app's own programs inside the chat app: the main one, and the one with the lessons' stories. */
  miniProgram: text(env.VITE_MINI_PROGRAM, ''),
  storyProgram: text(env.VITE_STORY_PROGRAM, ''),
  /** The address of the chat with those who help parents. */
  customerServiceAddress: text(env.VITE_CUSTOMER_SERVICE_ADDRESS, ''),
  /** The chats with the family's own adviser and teacher, whose number is appended. */
  salesChatAddress: text(env.VITE_SALES_CHAT_ADDRESS, ''),
  teacherChatAddress: text(env.VITE_TEACHER_CHAT_ADDRESS, ''),
  /** The address of the app's page in a shop, for devices without a shop of their own. */
  storePage: text(env.VITE_STORE_PAGE, ''),
  /** The key of a rented speech engine that the host offers; the secret that belongs to it stays with the host. */
  speechEngineKey: text(env.VITE_SPEECH_ENGINE_KEY, ''),
  /** The key that signs requests. Every copy of the app has it, so it only keeps out the careless. */
  signingKey: text(env.VITE_SIGNING_KEY, 'stand-in'),
  /** The token that the service accepts while nobody is signed in. */
  beforeLessonToken: text(env.VITE_BEFORE_LESSON_TOKEN, ''),
  crashAppId: text(env.VITE_CRASH_APP_ID, ''),
  crashAppKey: text(env.VITE_CRASH_APP_KEY, ''),
  analyticsAndroidKey: text(env.VITE_ANALYTICS_ANDROID_KEY, ''),
  analyticsIosKey: text(env.VITE_ANALYTICS_IOS_KEY, ''),
  advertisingCertificate: text(env.VITE_ADVERTISING_CERTIFICATE, ''),
  /** True where any location can be opened by address, and a child be signed in by address: never in a release. */
  development: Boolean(env.DEV) || env.MODE === 'standin',
}

function text(value: unknown, otherwise: string): string {
  return typeof value === 'string' ? value : otherwise
}
