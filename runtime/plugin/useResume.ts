import {useHostEvent} from '../bridge/hostEvents'
import {containerChange} from './containerChange'
import {useRoot} from './useRoot'

/** Hears that the root is in front again, after a page that lay over it. Its first appearance is none. */
export function useResume(onResume: () => void): void {
  const root = useRoot()
  useHostEvent('SBRNContainerOnStateChange', payload => {
    if (containerChange(payload, root) === 'resume') onResume()
  })
}
