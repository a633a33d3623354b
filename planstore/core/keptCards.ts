import {recordOf} from '@app/runtime/read/recordOf'
import {caches} from './caches'
import type {DeviceRef} from './types'

/** Returns the cached responses behind the cards on a camera's page. */
export const keptCards = (device: DeviceRef) => recordOf(caches.deviceStrategyStore.read(device)?.cards) ?? {}

/** Caches a response behind a card for the next visit. */
export async function keepCards<T extends object>(device: DeviceRef, answer: T | Promise<T>): Promise<T> {
  const fields = await answer
  caches.deviceStrategyStore.write(device, {cards: {...keptCards(device), ...fields}})
  return fields
}
