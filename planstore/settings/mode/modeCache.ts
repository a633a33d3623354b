import {dispatch, readApp, useApp} from '../../core/appModel'
import {deviceKey} from '../../core/cameraKeys'
import type {DeviceRef} from '../../core/types'

/**
 * Returns a camera's cached cloud recording mode: an empty string if the camera has none, or undefined if no screen has
 * fetched or changed it yet.
 */
export const useCachedMode = (camera: DeviceRef | undefined): string | undefined =>
  useApp(({cloudModes}) => camera && cloudModes[deviceKey(camera)])

export function cacheMode(cameras: readonly DeviceRef[], mode: string): void {
  const modes = Object.fromEntries(cameras.map(camera => [deviceKey(camera), mode]))
  dispatch.app.update({cloudModes: {...readApp().cloudModes, ...modes}})
}

/**
 * Returns a function that caches a camera's fetched mode. Call this before the request, so that a change made in the
 * meantime isn't overwritten.
 */
export function createModeCacheWriter(camera: DeviceRef): (mode: string) => void {
  const read = () => readApp().cloudModes[deviceKey(camera)]
  const before = read()
  return mode => {
    if (read() === before) cacheMode([camera], mode)
  }
}
