import type {Load} from '@app/runtime/screen/useLoad'
import type {DeviceSwitches, InspectionSwitchName} from './parseDeviceSwitches'
import type {SwitchName} from './setDeviceSwitch'

/** A camera's switches as loaded by its settings screen, with the functions that show changes. */
export type LoadedSwitches = Pick<Load<DeviceSwitches>, 'data' | 'change' | 'verifyChange'>

interface SwitchValue {
  name: SwitchName | InspectionSwitchName
  on: boolean
}

interface SwitchChange extends SwitchValue {
  /** Request that saves the change. */
  saving: Promise<unknown>
}

/** Shows the new value of a switch, unless the camera no longer has that switch. */
export function showSwitch({change}: LoadedSwitches, {name, on}: SwitchValue): void {
  change(switches => (switches[name] === undefined ? switches : {...switches, [name]: on}))
}

/** Waits until a change is saved, and shows the new value. Rejects if it wasn't saved. */
export async function confirmSwitch(loaded: LoadedSwitches, {name, on, saving}: SwitchChange): Promise<void> {
  await loaded.verifyChange(saving, switches => switches[name] === on)
  showSwitch(loaded, {name, on})
}
