import {toRecord} from '@app/runtime/parse/toRecord'
import {caches} from './caches'
import type {DeviceRef} from './types'

/** Returns the cached data for the cards on a camera's screen. */
export const getCachedCameraCards = (device: DeviceRef) =>
  toRecord(caches.deviceStrategyStore.read(device)?.cards) ?? {}

/** Caches the data of a card for the next visit to the camera's screen. */
export async function cacheCameraCards<T extends object>(device: DeviceRef, answer: T | Promise<T>): Promise<T> {
  const fields = await answer
  caches.deviceStrategyStore.write(device, {cards: {...getCachedCameraCards(device), ...fields}})
  return fields
}
