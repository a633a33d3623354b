import {axErrorInterceptors, axInterceptors} from '@app/runtime/errors/interceptors'
import {reportError} from '@app/runtime/errors/reportError'
import {createRequestLayer, type Verbs} from '@app/runtime/request/requestLayer'
import {fullTimeFormatToUTC} from '@app/runtime/request/requestTime'
import {serviceWire} from '@app/runtime/request/wire'
import {payRegion} from './PaymentLibConfig'
import {payBridge} from './payBridge'
import {plugin} from './plugin'
import {setClientInfo} from './setClientInfo'
import type {Environment} from './types'

interface CallOptions {
  /**
   * Milliseconds to add to the phone's clock to get the server's time, if the caller knows better than the last
   * responses.
   */
  offset?: number
  /** Maximum number of retries after the server refuses the date. */
  errorCount?: number
}

const SIGNED_OUT = [12001, 12002]

const layerOf = (region: Environment) =>
  createRequestLayer(
    {
      plugin,
      wire: serviceWire({credentials: () => setClientInfo(region), plugin, region}),
      observe(client) {
        const {name, version} = plugin()
        axErrorInterceptors(client, name, version)
        axInterceptors({client, module: name, sourceType: 'vx', bundleVersion: version})
      },
      refused({body}) {
        const isSignedOut = SIGNED_OUT.includes(Number(body.code))
        if (isSignedOut) payBridge.loginout().catch(reportError)
        return Object.assign(body, {msg: isSignedOut ? 'no permission' : body.msg || body.desc})
      },
      lost: ({answer}) => answer.failure,
    },
    (path: string, fields?: object, {offset, errorCount}: CallOptions = {}) => ({
      path,
      fields,
      report: true,
      date: offset ? fullTimeFormatToUTC(Date.now() + offset) : undefined,
      resends: errorCount,
    }),
  )

const layers = {mainland: layerOf('mainland'), oversea: layerOf('oversea')}

/**
 * Creates a function that sends signed requests to the current payment region. If the server refuses one, it rejects
 * with the response.
 */
const verb =
  (name: keyof Verbs<[]>) =>
  <T>(path: string, fields?: object, options?: CallOptions): Promise<T> =>
    layers[payRegion()][name]<T>(path, fields, options)
export const Get = verb('Get')
export const Post = verb('Post')
export const Put = verb('Put')
export const Delete = verb('Delete')
