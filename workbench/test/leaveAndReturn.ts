import {act} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'

/** The user goes from the page that a test draws to another one of the app, or to another app, and comes back. */
export function leaveAndReturn(component: string): void {
  for (const change of ['Pause', 'Resume']) {
    const payload = {moduleName: component, state: `SBRNContainerStateChangeEventOn${change}`}
    act(() => void DeviceEventEmitter.emit('SBRNContainerOnStateChange', payload))
  }
}
