import {parseHostPayload} from '../bridge/hostEvents'
import {parseString} from '../parse/fields'
import type {Root} from './useRoot'

type EventTarget = Pick<Root, 'key' | 'component'>

/**
 * Returns 'pause' if the event `SBRNContainerOnStateChange` says that a page now covers the root, and 'resume' if the
 * root is in front again.
 */
export function parseContainerChange(payload: unknown, root: EventTarget): 'pause' | 'resume' | undefined {
  const {containerKey, moduleName, state} = parseHostPayload(payload)
  if (!isEventOf(root, parseString(containerKey), moduleName)) return undefined
  if (state === 'SBRNContainerStateChangeEventOnPause') return 'pause'
  if (state === 'SBRNContainerStateChangeEventOnResume') return 'resume'
  return undefined
}

/** Whether an event is about the root. Some hosts don't send the container's key, but only the component's name. */
const isEventOf = (root: EventTarget, containerKey: string, moduleName: unknown): boolean =>
  root.key && containerKey ? containerKey === root.key : moduleName === root.component
