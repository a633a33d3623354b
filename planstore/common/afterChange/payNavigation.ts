import {sameId} from '@app/runtime/read/sameId'
import {type Container, containerOf} from '../../core/containers'
import type {RouteName, Routes} from '../../core/routes'
import type {DeviceRef, Id} from '../../core/types'

export type RouteEntry = {[N in RouteName]: {name: N; params?: Routes[N]}}[RouteName]

interface Payment {
  /** Keys of the containers in which the payment started and ended. */
  lastRnKey?: Id
  rnKey?: Id
  payOrderNo?: string
}

/** Returns the container in which a payment started, unless it is the current one or has excluded this order. */
export function startingContainer({lastRnKey, rnKey, payOrderNo = ''}: Payment): Container | undefined {
  if (!lastRnKey || sameId(lastRnKey, rnKey)) return undefined
  const container = containerOf(lastRnKey)
  return container?.exclude.includes(payOrderNo) ? undefined : container
}

interface Home {
  /** If missing, the plan hub opens. */
  device?: Partial<DeviceRef>
  params?: object
  rnKey?: Id
}

/**
 * Returns the screen to put beneath those that follow a plan change: the camera's screen or the plan hub. It doesn't
 * open any popup by itself.
 */
export function homeRoute({device, params, rnKey}: Home): RouteEntry {
  const common = {...params, rnKey: Number(rnKey)}
  const quiet = {suppressAutoModalsAfterReset: true}
  if (!device?.deviceId) return {name: 'vipStrategyMyServiceDetail', params: {...common, ...quiet}}
  const {deviceId, channelId, productId} = device
  return {name: 'vipStrategyServiceDetail', params: {...common, deviceId, channelId, productId, ...quiet}}
}

/** Replaces all screens of a container, the last one on top. The container may be behind another one. */
export function resetTo({navigation}: Container, routes: RouteEntry[]): void {
  if (routes.length) navigation?.reset({index: routes.length - 1, routes})
}
