import {readPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'

/** Hears that a container is in front again: the named component's, or any. */
export function useResume(onResume: () => void, component?: string): void {
  useHostEvent('SBRNContainerOnStateChange', payload => {
    const {state, moduleName} = readPayload(payload)
    const isOurs = component === undefined || moduleName === component
    if (isOurs && state === 'SBRNContainerStateChangeEventOnResume') onResume()
  })
}
