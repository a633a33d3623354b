import {readPayload} from '../bridge/hostEvents'
import {text} from '../read/fields'
import type {Root} from './useRoot'

/** What `SBRNContainerOnStateChange` tells a root: that a page covers it, or that it is in front again. */
export function containerChange(payload: unknown, {key, component}: Pick<Root, 'key' | 'component'>) {
  const {containerKey, moduleName, state} = readPayload(payload)
  const told = text(containerKey)
  // Not every host names the container; the component it always names.
  const isOurs = key && told ? told === key : moduleName === component
  if (!isOurs) return undefined
  if (state === 'SBRNContainerStateChangeEventOnPause') return 'pause'
  return state === 'SBRNContainerStateChangeEventOnResume' ? 'resume' : undefined
}
