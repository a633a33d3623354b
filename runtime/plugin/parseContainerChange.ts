import {parseHostPayload} from '../bridge/hostEvents'
import {parseString} from '../parse/fields'
import type {Root} from './useRoot'

/**
 * Returns 'pause' if the event `SBRNContainerOnStateChange` says that a page now covers the root, and 'resume' if the
 * root is in front again.
 */
export function parseContainerChange(payload: unknown, {key, component}: Pick<Root, 'key' | 'component'>) {
  const {containerKey, moduleName, state} = parseHostPayload(payload)
  const eventKey = parseString(containerKey)
  // Some hosts don't send the container's key, so fall back to the component's name.
  const isOurs = key && eventKey ? eventKey === key : moduleName === component
  if (!isOurs) return undefined
  if (state === 'SBRNContainerStateChangeEventOnPause') return 'pause'
  return state === 'SBRNContainerStateChangeEventOnResume' ? 'resume' : undefined
}
