import { noteAsked } from './outside'

/** Sign-in with the phone number of the SIM card, confirmed by the network operator. */
export interface OneKeyLogin {
  /** The number as it may be shown, "138****8000", or nothing where the operator doesn't vouch for it. */
  init(): Promise<string | undefined>
  /** The operator's token, or nothing where the device has no such number or the parent says no. */
  getToken(): Promise<string | undefined>
}

export const oneKeyLogin: OneKeyLogin = {
  async init() {
    noteAsked('one-key login', 'init')
    return undefined
  },
  async getToken() {
    noteAsked('one-key login', 'getToken')
    return undefined
  },
}
