import {track} from '@app/runtime/track'
import {buildInfo} from '../settings/buildInfo'

/** Fields that identify the plug-in. Not all events contain them. */
export const pluginFields = {rn_version: buildInfo.version, rn_name: buildInfo.name}

/** Sends an analytics event without its undefined fields. */
export function sendEvent(event: object): void {
  const definedFields = Object.entries(event).filter(([, value]) => value !== undefined)
  track(Object.fromEntries(definedFields))
}
