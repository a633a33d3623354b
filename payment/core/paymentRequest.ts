import {axErrorInterceptors, axInterceptors} from '@app/runtime/errors/interceptors'
import {reportError} from '@app/runtime/errors/reportError'
import {createRequestLayer} from '@app/runtime/request/requestLayer'
import {serviceWire} from '@app/runtime/request/wire'
import {payRegion} from './PaymentLibConfig'
import {payBridge} from './payBridge'
import {plugin} from './plugin'
import {setClientInfo} from './setClientInfo'
import type {Environment} from './types'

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
    (path: string, fields?: object) => ({path, fields, report: true}),
  )

const layers = {mainland: layerOf('mainland'), oversea: layerOf('oversea')}

/** A signed request of the region that payments run in now. A refusal rejects with the server's answer. */
export const Post = <T>(path: string, fields?: object): Promise<T> => layers[payRegion()].Post<T>(path, fields)
