import type {Load} from '@app/runtime/screen/useLoad'
import type {DeviceSwitches, InspectionSwitchName} from './parseDeviceSwitches'
import type {SwitchName} from './setDeviceSwitch'

/** A camera's switches as loaded by its settings screen, with the functions that show changes. */
export type LoadedSwitches = Pick<Load<DeviceSwitches>, 'data' | 'change' | 'verifyChange'>

interface SwitchChange {
  name: SwitchName | InspectionSwitchName
  on: boolean
}

/** Shows the new value of a switch, unless the camera no longer has that switch. */
export function showSwitch({change}: LoadedSwitches, {name, on}: SwitchChange): void {
  change(switches => (switches[name] === undefined ? switches : {...switches, [name]: on}))
}

/** Waits for `saving`, the request that saves a switch, and shows the new value. Rejects if it wasn't saved. */
export async function confirmSwitch(
  loaded: LoadedSwitches,
  {name, on, saving}: SwitchChange & {saving: Promise<unknown>},
): Promise<void> {
  await loaded.verifyChange(saving, switches => switches[name] === on)
  showSwitch(loaded, {name, on})
}
