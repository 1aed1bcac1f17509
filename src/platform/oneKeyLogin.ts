import { noteAsked } from './outside'

/** Sign-in with the phone number of the SIM card, confirmed by the network operator. */
export interface OneKeyLogin {
  init(): Promise<boolean>
  /** The operator's token, or nothing where the device has no such number or the parent says no. */
  getToken(): Promise<string | undefined>
}

export const oneKeyLogin: OneKeyLogin = {
  async init() {
    noteAsked('one-key login', 'init')
    return false
  },
  async getToken() {
    noteAsked('one-key login', 'getToken')
    return undefined
  },
}
