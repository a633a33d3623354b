import {parseNestedJson} from './parseHostCall'
import type {Choice, Fields} from './types'

interface ReplyEvent {
  event: string
  payload: Fields
}

const sampleLocation = {address: '3 Harbor Road', longitude: '13.45', latitude: '52.48'}

/** Returns the events that an unavailable plug-in would send back, keyed by the label of the choice that sends them. */
function getReplyEvents(module: string, launch: Fields): Record<string, ReplyEvent> {
  const {deviceId, productId} = launch
  if (module === 'Map') {
    const location = {...sampleLocation, longitudeDelta: '0.02', latitudeDelta: '0.02'}
    return {[sampleLocation.address]: {event: 'smartScene', payload: {messageType: 'updateMapInfo', location}}}
  }
  if (module === 'DUZaz') {
    const {address, ...position} = sampleLocation
    const data = {moduleKey: launch.moduleKey, province: 'Woodland', city: 'Mapleton', district: 'Harbor', ...position}
    return {[address]: {event: 'IOT_NOTICE', payload: {messageType: 'map', data}}}
  }
  if (module.endsWith('-Middle')) {
    const command = (show: string, cmd: Fields): ReplyEvent => ({
      event: 'IOT_NOTICE',
      payload: {messageType: 'smartScenePanel', deviceId, productId, show, cmd},
    })
    return {
      'Clean the kitchen': command('Clean the kitchen', {command: 'clean', rooms: ['kitchen']}),
      'Return to dock': command('Return to dock', {command: 'dock'}),
    }
  }
  return {}
}

/**
 * Returns the choices on the page that stands in for an unavailable plug-in. `reply` sends the event of the chosen one.
 */
export function getPlaceholderChoices(
  module: string,
  ext: string | undefined,
  reply: (event: string, payload: Fields) => void,
): Choice[] {
  const launch = parseNestedJson(ext)
  const answers = getReplyEvents(module, typeof launch === 'object' && launch ? (launch as Fields) : {})
  return Object.entries(answers).map(([label, {event, payload}]) => ({label, choose: () => reply(event, payload)}))
}
