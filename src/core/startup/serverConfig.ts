import { fallback, type InferOutput, object } from 'valibot'
import { buildSettings } from '../buildSettings'
import { optionalFlag, optionalText } from '../net/fields'

const builtInHost = `${buildSettings.resourceAddress}/`

/** The server's settings for this channel and version; until it has answered, what the app was built with. */
export const serverConfig = {
  /** The main and the second host of the resources; each address ends in "/". */
  resourceHosts: [builtInHost],
  backupResourceHosts: [builtInHost],
  /** The host of courses and their words. */
  resourceSourceUrl: builtInHost,
  formApiBaseAddress: buildSettings.formApiBaseAddress,
  /** The host of all other files: covers, cards, songs, films and posters. */
  baseUri: builtInHost,
  tvUrl: '',
  webUrl: '',
  pictureBookPkUrl: '',
  accountDeletionEnabled: false,
  /** True while a shop checks the app: several screens then hide entries. */
  reviewMode: false,
  channelReview: false,
  isLearningDevice: false,
  /** The path of a poster by which this tablet's shop offers a talk with a teacher. */
  channelOffer: '',
  /** The status of the customer service, which this edition may have closed. */
  customerServiceStatus: 0,
}

/** The address of a file: servers name most by their path alone, and some by their whole address. */
export function addressOnHost(path: string): string {
  if (/^https?:/i.test(path)) return path
  return (path.startsWith('courses/') ? serverConfig.resourceSourceUrl : serverConfig.baseUri) + path
}

// Text fields that count as missing where they are wrong, so that one wrong value doesn't cost the others.
const text = fallback(optionalText, undefined)
const flag = fallback(optionalFlag, undefined)

export const baseConfig = object({
  jw_sourceUrl: text,
  jw_baseUri: text,
  baseUri: text,
  isCancelAccount: flag,
  isAppReview: flag,
  isChannelReview: flag,
  tvUrl: text,
  webUrl: text,
  pkHuiBen: text,
  isXueXiJi: flag,
  channelOffer: text,
  sourceUrl: text,
  backupUrl: text,
  isForceUpdate: flag,
})
export type BaseConfig = InferOutput<typeof baseConfig>

/** An address without the "/" in which some servers end it. */
const bare = (address: string | null | undefined) => address?.replace(/\/+$/, '')
const hostAt = (address: string | null | undefined) => address && `${bare(address)}/`

/** Takes over what the server has sent. A missing value stays as it was. */
export function applyBaseConfig(config: BaseConfig): void {
  const now = serverConfig
  now.resourceSourceUrl = hostAt(config.jw_sourceUrl) || now.resourceSourceUrl
  now.formApiBaseAddress = bare(config.jw_baseUri) ?? now.formApiBaseAddress
  now.baseUri = hostAt(config.baseUri) || now.baseUri
  now.accountDeletionEnabled = config.isCancelAccount ?? now.accountDeletionEnabled
  now.reviewMode = config.isAppReview ?? now.reviewMode
  now.channelReview = config.isChannelReview ?? false
  now.tvUrl = config.tvUrl ?? now.tvUrl
  now.webUrl = config.webUrl ?? now.webUrl
  now.pictureBookPkUrl = config.pkHuiBen ?? now.pictureBookPkUrl
  now.isLearningDevice = config.isXueXiJi ?? false
  now.channelOffer = config.channelOffer ?? ''
  if (now.channelReview) return
  if (config.sourceUrl) now.resourceHosts = config.sourceUrl.split(',')
  if (config.backupUrl) now.backupResourceHosts = config.backupUrl.split(',')
}
