import {readPayload} from '../bridge/hostEvents'
import {text} from '../read/fields'
import type {Root} from './useRoot'

/**
 * Returns 'pause' if the event `SBRNContainerOnStateChange` says that a page now covers the root, and 'resume' if the
 * root is in front again.
 */
export function containerChange(payload: unknown, {key, component}: Pick<Root, 'key' | 'component'>) {
  const {containerKey, moduleName, state} = readPayload(payload)
  const told = text(containerKey)
  // Some hosts don't send the container's key, but all of them send the component's name.
  const isOurs = key && told ? told === key : moduleName === component
  if (!isOurs) return undefined
  if (state === 'SBRNContainerStateChangeEventOnPause') return 'pause'
  return state === 'SBRNContainerStateChangeEventOnResume' ? 'resume' : undefined
}
