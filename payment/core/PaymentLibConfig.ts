import {edition} from '@app/runtime/edition/edition'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {session} from '@app/runtime/session'
import {paymentSettings} from './paymentSettings'
import type {Environment, ProjectInfo} from './types'

/** Configuration shared by all payments in a JavaScript context, so the last write wins. */
export const PaymentLibConfig = {
  environment: undefined as Environment | undefined,
  /** Prefix of every bridge path, including the separator, such as "mv://". */
  nativePrefix: '',
  projectInfo: undefined as ProjectInfo | undefined,

  // URLs of the web payment center. Empty until `initH5Hosts` has fetched them.
  H5_VAS_HOST: '',
  H5_Pay_PayCenter: '',
  H5_Pay_RnReDirect: '',

  /** Folder of the payment images. Empty until the host has named its resource server. */
  get IMAGE_BASE_URL() {
    const host = session.frontResourceHost
    if (!host) return ''
    return toOrigin(host) + paymentSettings.staticPath
  },

  // Sign-in data of the session.
  get host() {
    return session.host
  },
  get username() {
    return session.username
  },
  get password() {
    return session.password
  },
  get userId() {
    return session.userId
  },
  get lang() {
    return session.lang
  },
  get clientUA() {
    return session.clientUA
  },
  get clientVersion() {
    return session.clientVersion
  },
  get clientProtocolVersion() {
    return session.clientProtocolVersion
  },
}

/** Returns the region for payments: the environment set for the library, or else the build's region. */
export const getPaymentRegion = (): Environment => PaymentLibConfig.environment ?? edition.region
export const isMainLand = (): boolean => getPaymentRegion() === 'mainland'
