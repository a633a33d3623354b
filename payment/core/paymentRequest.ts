import {SIGNED_OUT_CODES} from '@app/runtime/errors/errorCode'
import {reportError} from '@app/runtime/errors/reportError'
import {createRequestLayer, type RequestFunctionName} from '@app/runtime/request/requestLayer'
import {createServiceSigner} from '@app/runtime/request/requestSigner'
import {fullTimeFormatToUTC} from '@app/runtime/request/requestTime'
import {getRunningPlugin} from '@app/runtime/runningPlugin'
import {getPaymentRegion} from './PaymentLibConfig'
import {payBridge} from './payBridge'
import {setClientInfo} from './setClientInfo'
import type {Environment} from './types'

interface CallOptions {
  /**
   * Offset of the server's clock from the phone's, in milliseconds. Overrides the one learned from earlier responses.
   */
  offset?: number
  /** How many times to resend the request if the server refuses its date. */
  errorCount?: number
}

/** Converts the arguments of a request function to a call of the request layer. */
const toCall = (path: string, fields?: object, {offset, errorCount}: CallOptions = {}) => ({
  path,
  fields,
  report: true,
  date: offset ? fullTimeFormatToUTC(Date.now() + offset) : undefined,
  resends: errorCount,
})

const createLayer = (region: Environment) =>
  createRequestLayer(
    {
      plugin: getRunningPlugin,
      signer: createServiceSigner({credentials: () => setClientInfo(region), plugin: getRunningPlugin, region}),
      monitor: {sourceType: 'vx'},
      // Both handlers return the error that the request rejects with.
      handleRefusal({body}) {
        const isSignedOut = SIGNED_OUT_CODES.includes(Number(body.code))
        if (isSignedOut) payBridge.loginout().catch(reportError)
        body.msg = isSignedOut ? 'no permission' : body.msg || body.desc
        return body
      },
      handleNoResponse: ({answer}) => answer.failure,
    },
    toCall,
  )

const layers = {mainland: createLayer('mainland'), oversea: createLayer('oversea')}

/**
 * Creates a function that sends signed requests to the current payment region. It rejects with the server's response if
 * a request is refused.
 */
const createRequestFunction =
  (name: RequestFunctionName) =>
  <T>(path: string, fields?: object, options?: CallOptions): Promise<T> => {
    const layer = layers[getPaymentRegion()]
    return layer[name]<T>(path, fields, options)
  }

export const Get = createRequestFunction('Get')
export const Post = createRequestFunction('Post')
export const Put = createRequestFunction('Put')
export const Delete = createRequestFunction('Delete')
