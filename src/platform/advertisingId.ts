import { noteAsked } from './outside'

/** The advertising identifier of the device, or its fingerprint. */
interface AdvertisingId {
  init(certificate: string): Promise<string | undefined>
  getDeviceIds(): Promise<{ oaid?: string } | undefined>
  getFingerPrint(): Promise<string>
}

/** A browser has no such identifier. */
export const advertisingId: AdvertisingId = {
  async init(certificate) {
    noteAsked('advertising identifier', 'init', certificate.length)
    return undefined
  },
  getDeviceIds: async () => undefined,
  getFingerPrint: async () => '',
}
