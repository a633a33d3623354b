import type {Load} from '@app/runtime/screen/useLoad'
import type {DeviceSwitches, InspectionSwitchName} from './parseDeviceSwitches'
import type {SwitchName} from './setDeviceSwitch'

/** A camera's switches as loaded by its settings screen, with the functions that show changes. */
export type LoadedSwitches = Pick<Load<DeviceSwitches>, 'data' | 'change' | 'verifyChange'>

interface SwitchValue {
  name: SwitchName | InspectionSwitchName
  on: boolean
}

/**
 * Shows the new value of a switch, unless the camera no longer has that switch. If `saving`, the request that saves it,
 * fails, the switch returns to its previous value.
 */
export function showSwitch({change}: LoadedSwitches, {name, on}: SwitchValue, saving?: Promise<unknown>): void {
  change(switches => (switches[name] === undefined ? switches : {...switches, [name]: on}), saving)
}
