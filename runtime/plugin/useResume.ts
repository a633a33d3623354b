import {useHostEvent} from '../bridge/hostEvents'
import {parseContainerChange} from './parseContainerChange'
import {useRoot} from './useRoot'

/**
 * Calls `onResume` when the root is in front again after another page covered it. Not called when the root first
 * appears.
 */
export function useResume(onResume: () => void): void {
  const root = useRoot()
  useHostEvent('SBRNContainerOnStateChange', payload => {
    if (parseContainerChange(payload, root) === 'resume') onResume()
  })
}
