import {createServiceRequests} from '@app/services/base/createServiceRequests'
import {createAppStoreChecks} from '../../shared/createAppStoreChecks'
import {loginout} from './bridge'
import {buildInfo} from './buildInfo'
import {mineConfig} from './config'

const {Post} = createServiceRequests({
  plugin: buildInfo,
  sourceType: 'vx',
  samplingValue: 1,
  signOut: loginout,
  // Text that analytics expects for an expired session. It's never shown to the user.
  signedOutMsg: '无权限',
})

export const appStoreChecks = createAppStoreChecks(mineConfig.isOEM)

/** Returns a function that calls a method of the server. */
export const method =
  <Body extends object, Reply>(name: string) =>
  async (fields: Body): Promise<Reply | undefined> =>
    Post<Reply | undefined>(`/${name}`, await appStoreChecks.withAppleFlags(fields))
