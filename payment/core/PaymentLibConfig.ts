import {edition} from '@app/runtime/edition/edition'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {createSessionConfig, session} from '@app/runtime/session'
import {paymentSettings} from './paymentSettings'
import type {Environment, ProjectInfo} from './types'

interface LibraryFields {
  environment?: Environment
  /** Prefix of every bridge path, including the separator, such as "mv://". */
  nativePrefix: string
  projectInfo?: ProjectInfo
  H5_VAS_HOST: string
  H5_Pay_PayCenter: string
  H5_Pay_RnReDirect: string
  readonly IMAGE_BASE_URL: string
}

/**
 * Configuration shared by all payments in a JavaScript context, so the last write wins. The sign-in fields are read
 * from the session.
 */
export const PaymentLibConfig = createSessionConfig<LibraryFields>({
  environment: undefined,
  nativePrefix: '',
  projectInfo: undefined,
  H5_VAS_HOST: '',
  H5_Pay_PayCenter: '',
  H5_Pay_RnReDirect: '',
  get IMAGE_BASE_URL() {
    const host = session.frontResourceHost
    return host && toOrigin(host) + paymentSettings.staticPath
  },
})

/** Returns the region for payments: the environment set for the library, or else the build's region. */
export const getPaymentRegion = (): Environment => PaymentLibConfig.environment ?? edition.region
export const isMainLand = (): boolean => getPaymentRegion() === 'mainland'
