import {edition} from '@app/runtime/edition/edition'
import {cloudOrigin} from '@app/runtime/request/cloudOrigin'
import {session, sessionRecord} from '@app/runtime/session'
import {paymentSettings} from './paymentSettings'
import type {Environment, ProjectInfo} from './types'

interface LibraryFields {
  environment?: Environment
  /** Stands in front of every bridge path, with its own separator. */
  nativePrefix: string
  projectInfo?: ProjectInfo
  H5_VAS_HOST: string
  H5_Pay_PayCenter: string
  H5_Pay_RnReDirect: string
  readonly IMAGE_BASE_URL: string
}

/** One record for all payments of a script context; the last writer wins. The sign-in fields are the session's. */
export const PaymentLibConfig = sessionRecord<LibraryFields>({
  environment: undefined,
  nativePrefix: '',
  projectInfo: undefined,
  H5_VAS_HOST: '',
  H5_Pay_PayCenter: '',
  H5_Pay_RnReDirect: '',
  get IMAGE_BASE_URL() {
    const host = session.frontResourceHost
    return host && cloudOrigin(host) + paymentSettings.staticPath
  },
})

/** Until somebody names an environment, that of the build holds. */
export const payRegion = (): Environment => PaymentLibConfig.environment ?? edition.region
export const isMainLand = (): boolean => payRegion() === 'mainland'
