import {parseNestedJson} from './parseHostCall'
import type {Choice, Fields} from './types'

/** Event that an unavailable plug-in would send back when the user makes a choice there. */
interface Reply {
  label: string
  event: string
  payload: Fields
}

const address = '3 Harbor Road'
const position = {longitude: '13.45', latitude: '52.48'}

/** Reply of the plug-in in which users pick a location on a map. */
function getMapReplies(): Reply[] {
  const location = {address, ...position, longitudeDelta: '0.02', latitudeDelta: '0.02'}
  return [{label: address, event: 'smartScene', payload: {messageType: 'updateMapInfo', location}}]
}

/** Reply of the mainland edition's plug-in for picking a location. */
function getMainlandMapReplies({moduleKey}: Fields): Reply[] {
  const data = {moduleKey, province: 'Woodland', city: 'Mapleton', district: 'Harbor', ...position}
  return [{label: address, event: 'IOT_NOTICE', payload: {messageType: 'map', data}}]
}

/** Replies of a robot's plug-in, in which users pick a command for a scene. */
function getRobotReplies({deviceId, productId}: Fields): Reply[] {
  const commands = [
    {name: 'Clean the kitchen', cmd: {command: 'clean', rooms: ['kitchen']}},
    {name: 'Return to dock', cmd: {command: 'dock'}},
  ]
  return commands.map(({name, cmd}) => ({
    label: name,
    event: 'IOT_NOTICE',
    payload: {messageType: 'smartScenePanel', deviceId, productId, show: name, cmd},
  }))
}

function getReplies(module: string, launchParams: Fields): Reply[] {
  if (module === 'Map') return getMapReplies()
  if (module === 'DUZaz') return getMainlandMapReplies(launchParams)
  if (module.endsWith('-Middle')) return getRobotReplies(launchParams)
  return []
}

/**
 * Returns the choices on the page that stands in for an unavailable plug-in. `reply` sends the event of the chosen one.
 */
export function getPlaceholderChoices(
  module: string,
  ext: string | undefined,
  reply: (event: string, payload: Fields) => void,
): Choice[] {
  const parsedExt = parseNestedJson(ext)
  const launchParams = typeof parsedExt === 'object' && parsedExt ? (parsedExt as Fields) : {}
  const replies = getReplies(module, launchParams)
  return replies.map(({label, event, payload}) => ({label, choose: () => reply(event, payload)}))
}
