import type {Launch, Prepared} from '@app/runtime/plugin/types'
import {viewTimes} from '../../shared/viewTimes'
import {appleFlags} from '../core/request'

/** Begins to ask what the App Store offers; nothing waits for it but the requests. */
export async function prepare(launch: Launch): Promise<Prepared> {
  appleFlags.begin()
  return {params: {...launch.params, ...viewTimes(launch)}}
}
