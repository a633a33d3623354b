import {act} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'

/** Simulates that the user leaves the rendered page for another page or app, and comes back. */
export function leaveAndReturn(component: string): void {
  for (const change of ['Pause', 'Resume']) {
    const payload = {moduleName: component, state: `SBRNContainerStateChangeEventOn${change}`}
    act(() => void DeviceEventEmitter.emit('SBRNContainerOnStateChange', payload))
  }
}
