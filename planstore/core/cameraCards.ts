import {toRecord} from '@app/runtime/parse/toRecord'
import {caches} from './caches'
import type {DeviceRef} from './types'

/** Returns the cached data for the cards on a camera's screen. */
export const getCachedCameraCards = (device: DeviceRef) =>
  toRecord(caches.deviceStrategyStore.read(device)?.cards) ?? {}

/** Caches the data of a card, once it has arrived, for the next visit to the camera's screen. Returns the data. */
export async function cacheCameraCards<T extends object>(device: DeviceRef, loading: T | Promise<T>): Promise<T> {
  const newCards = await loading
  const cards = {...getCachedCameraCards(device), ...newCards}
  caches.deviceStrategyStore.write(device, {cards})
  return newCards
}
