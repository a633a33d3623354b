import {SIGNED_OUT_CODES} from '@app/runtime/errors/errorCode'
import {axErrorInterceptors, axInterceptors} from '@app/runtime/errors/interceptors'
import {reportError} from '@app/runtime/errors/reportError'
import {createRequestLayer, type RequestFunctions} from '@app/runtime/request/requestLayer'
import {createServiceSigner} from '@app/runtime/request/requestSigner'
import {fullTimeFormatToUTC} from '@app/runtime/request/requestTime'
import {getPaymentPlugin} from './getPaymentPlugin'
import {getPaymentRegion} from './PaymentLibConfig'
import {payBridge} from './payBridge'
import {setClientInfo} from './setClientInfo'
import type {Environment} from './types'

interface CallOptions {
  /**
   * Offset of the server's clock from the phone's, in milliseconds. Overrides the one learned from earlier responses.
   */
  offset?: number
  /** Maximum number of retries after the server refuses the date. */
  errorCount?: number
}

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
      plugin: getPaymentPlugin,
      signer: createServiceSigner({credentials: () => setClientInfo(region), plugin: getPaymentPlugin, region}),
      addInterceptors(client) {
        const {name, version} = getPaymentPlugin()
        axErrorInterceptors(client, name, version)
        axInterceptors({client, module: name, sourceType: 'vx', bundleVersion: version})
      },
      refused({body}) {
        const isSignedOut = SIGNED_OUT_CODES.includes(Number(body.code))
        if (isSignedOut) payBridge.loginout().catch(reportError)
        body.msg = isSignedOut ? 'no permission' : body.msg || body.desc
        return body
      },
      lost: ({answer}) => answer.failure,
    },
    toCall,
  )

const layers = {mainland: createLayer('mainland'), oversea: createLayer('oversea')}

/**
 * Creates a function that sends signed requests to the current payment region. It rejects with the server's response if
 * a request is refused.
 */
const createRequestFunction =
  (name: keyof RequestFunctions<[]>) =>
  <T>(path: string, fields?: object, options?: CallOptions): Promise<T> => {
    const layer = layers[getPaymentRegion()]
    return layer[name]<T>(path, fields, options)
  }

export const Get = createRequestFunction('Get')
export const Post = createRequestFunction('Post')
export const Put = createRequestFunction('Put')
export const Delete = createRequestFunction('Delete')
