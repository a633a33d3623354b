import {dispatch, readApp, useApp} from '../../core/appModel'
import {deviceKey} from '../../core/devices'
import type {DeviceRef} from '../../core/types'

/** Returns a camera's cloud recording mode, if any screen has loaded or changed it. */
export const useKnownMode = (camera: DeviceRef | undefined): string | undefined =>
  useApp(({cloudModes}) => camera && cloudModes[deviceKey(camera)])

export function rememberMode(cameras: readonly DeviceRef[], mode: string): void {
  const modes = Object.fromEntries(cameras.map(camera => [deviceKey(camera), mode]))
  dispatch.app.update({cloudModes: {...readApp().cloudModes, ...modes}})
}

/**
 * Call this before fetching a camera's mode. The returned function stores the fetched mode, unless it was changed in
 * the meantime.
 */
export function expectMode(camera: DeviceRef): (mode: string) => void {
  const read = () => readApp().cloudModes[deviceKey(camera)]
  const before = read()
  return mode => {
    if (mode && read() === before) rememberMode([camera], mode)
  }
}
