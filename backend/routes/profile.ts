import { optional } from 'valibot'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { flag, line, phoneNumber, real, text, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import { prepareBeginnings } from '../lessons/adventures/prepare'
import { levelFrom } from '../model/catalogue'
import { moveToLevel } from '../model/progress'
import { boysFaces, boysNames, girlsFaces, girlsNames } from '../model/proposals'
import { removeChild } from '../model/removeChild'
import { studentRecord, userRecord } from '../model/userRecord'
import { codePath, contactPath } from './contactPages'
import { checkCode } from './signIn'

const mostLetters = 50
const guideFinished = forChild({}, child => {
  child.guideFinished = true
})

export const profile: Endpoints = {
  'GET /v1/userStudent/userInfo': forChild({}, userRecord),
  'GET /v1/stuInfo/getInfo': forChild({}, studentRecord),

  'POST /v1/stuInfo/saveInfo': forChild(
    { name: optional(line), sex: optional(line), birthday: optional(line), headImgUri: optional(text) },
    (child, { name, sex, birthday, headImgUri }, services) => {
      const { profile } = child
      // The child's sex is the first thing that a new child is asked.
      if (sex && !profile.sex) prepareBeginnings(services)
      // Fields that the page leaves out stay as they are.
      profile.name = name || profile.name
      profile.sex = sex || profile.sex
      profile.birthday = birthday || profile.birthday
      profile.headImgUri = headImgUri || profile.headImgUri
      return studentRecord(child)
    },
  ),

  'GET /v1/sysHeadImage/list': forChild({ sex: text }, (_child, { sex }) =>
    (sex === 'boy' ? boysFaces : girlsFaces).map(name => ({ headImgUri: `courses/faces/${name}.webp` })),
  ),

  'GET /v1/sysBabyName/all': forChild({ sex: text, searchName: optional(text, '') }, (_child, { sex, searchName }) =>
    (sex === 'boy' ? boysNames : girlsNames)
      .filter(name => name.toLowerCase().startsWith(searchName.toLowerCase()))
      .map(name => ({ name })),
  ),

  'POST /v1/stuInfo/saveAge': forChild({ ageRange: text, engLevel: text }, (child, { ageRange, engLevel }) => {
    child.profile.ageRange = ageRange
    child.profile.engLevel = engLevel
    // A child that has begun with its textbook or with words hasn't chosen a level yet: its age does, since a child of
    // ten doesn't belong in the first level.
    const hasBegun = child.plan || Object.keys(child.courses).length > 0
    if (!hasBegun) moveToLevel(child, /^[03]-/.test(ageRange) ? 1 : levelFrom(true, 1))
  }),

  'POST /v1/userStudent/saveAddress': forChild(
    { receiverName: text, receiverMobile: phoneNumber, receiverAddress: text },
    (child, address) => {
      child.address = address
    },
  ),

  'PUT /v1/thirdInfo/bindWx': forChild({ code: text }, (child, { code }, { accounts }) => {
    const other = accounts.find(account => account.chatId === code)
    if (other && other !== child) throw new Refusal('该微信已绑定其他账号', 'COMM_ERR')
    child.chatId = code
  }),

  'POST /v1/stuInfo/updatePage': forChild({ page: text }, (child, { page }) => {
    child.profile.latestEnterPage = page
  }),

  'GET /v1/userProfile/getSetting': forChild({}, (child, _fields, _services, request) => {
    const { bgMusicVolume, pageMusic, ...wordSetting } = child.settings
    // The app draws this code itself.
    const kefuInfo = { qrCodeUrl: hostOf(request) + contactPath(child, 'teacher') }
    return { wordSetting, bgMusicVolume, pageMusic, kefuInfo }
  }),

  'POST /v1/userProfile/saveSetting': forChild(
    { pageMusic: optional(flag), bgMusicVolume: optional(real) },
    ({ settings }, { pageMusic = settings.pageMusic, bgMusicVolume = settings.bgMusicVolume }) => {
      settings.pageMusic = pageMusic
      settings.bgMusicVolume = bgMusicVolume
    },
  ),

  'POST /v1/userWordPack/saveStudyProfile': forChild(
    { studyMinutes: whole, zhQuestions: flag, answerAnalysis: flag },
    ({ settings }, { studyMinutes, zhQuestions, answerAnalysis }) => {
      settings.isUnlimitedTime = studyMinutes < 0
      if (!settings.isUnlimitedTime) settings.studyMinutes = studyMinutes
      settings.zhQuestions = zhQuestions
      settings.answerAnalysis = answerAnalysis
    },
  ),

  'POST /v1/userStudent/saveFeedback': forChild(
    { product: text, kind: text, module: optional(text), story: text, contact: optional(text) },
    (child, letter, { now }) => {
      child.letters = [...child.letters, { ...letter, writtenAt: now() }].slice(-mostLetters)
    },
  ),

  'PUT /v1/userStudent/finishGuide': guideFinished,
  'POST /v1/home/completeGuide': guideFinished,

  /** Removes the child. The code from the SMS proves that the parent asks for it. */
  'PUT /v1/userStudent/delete': forChild({ code: optional(text) }, (child, { code = '' }, services, request) => {
    if (child.phone) checkCode(child.phone, code, request, services)
    removeChild(child, services)
  }),

  /** The QR code of the official account, which tells parents how the child is getting on. */
  'GET /v1/userStudent/getQyvgzhQrCodeForSay': forChild({}, child => codePath(child, 'follow')),
  'GET /v1/wechat/qyvGzh': forChild({}, child => ({
    isBinding: child.follow?.done ?? false,
    qrcodeUrl: codePath(child, 'follow'),
  })),

  /** The QR code of the teacher who helps this family. */
  'GET /v1/userStudent/getQrCodeUri': forChild({}, child => ({
    id: child.id,
    isSalesperson: false,
    qrCodeUri: codePath(child, 'teacher').slice(1),
  })),
  'GET /v1/userStudent/getTeacherWx': forChild({}, child => ({
    qrCodeUri: codePath(child, 'teacher').slice(1),
    wxAccount: 'moq-lin',
  })),
  'POST /v1/userStudent/addKeFuInfo': forChild({}, child => ({
    isAddSales: false,
    isAddTeacher: child.teacher?.done ?? false,
  })),

  'GET /v1/userStudent/isPopupComment': forChild({}, () => false),
}
