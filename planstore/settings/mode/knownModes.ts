import {dispatch, readApp, useApp} from '../../core/appModel'
import {deviceKey} from '../../core/devices'
import type {DeviceRef} from '../../core/types'

/** How a camera records to the cloud, as far as any screen knows. */
export const useKnownMode = (camera: DeviceRef | undefined): string | undefined =>
  useApp(({cloudModes}) => camera && cloudModes[deviceKey(camera)])

export function rememberMode(cameras: readonly DeviceRef[], mode: string): void {
  const modes = Object.fromEntries(cameras.map(camera => [deviceKey(camera), mode]))
  dispatch.app.update({cloudModes: {...readApp().cloudModes, ...modes}})
}

/** Call it before the server is asked for a camera's mode; what it gives keeps the answer, unless a change came before it. */
export function expectMode(camera: DeviceRef): (mode: string) => void {
  const read = () => readApp().cloudModes[deviceKey(camera)]
  const before = read()
  return mode => {
    if (mode && read() === before) rememberMode([camera], mode)
  }
}
