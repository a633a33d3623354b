import {sameId} from '@app/runtime/read/sameId'
import {type Container, containerOf} from '../../core/containers'
import type {RouteName, Routes} from '../../core/routes'
import type {DeviceRef, Id} from '../../core/types'

export type RouteEntry = {[N in RouteName]: {name: N; params?: Routes[N]}}[RouteName]

interface Payment {
  /** The containers in which the payment began and ended. */
  lastRnKey?: Id
  rnKey?: Id
  payOrderNo?: string
}

/** The container in which a payment began, where that is another than this one, and still waits for that order. */
export function startingContainer({lastRnKey, rnKey, payOrderNo = ''}: Payment): Container | undefined {
  if (!lastRnKey || sameId(lastRnKey, rnKey)) return undefined
  const container = containerOf(lastRnKey)
  return container?.exclude.includes(payOrderNo) ? undefined : container
}

interface Home {
  /** Without one the plan hub opens. */
  device?: Partial<DeviceRef>
  params?: object
  rnKey?: Id
}

/** What lies beneath the screens that follow a plan change: the camera's page, or the plan hub. It opens no popup by itself. */
export function homeRoute({device, params, rnKey}: Home): RouteEntry {
  const common = {...params, rnKey: Number(rnKey)}
  const quiet = {suppressAutoModalsAfterReset: true}
  if (!device?.deviceId) return {name: 'vipStrategyMyServiceDetail', params: {...common, ...quiet}}
  const {deviceId, channelId, productId} = device
  return {name: 'vipStrategyServiceDetail', params: {...common, deviceId, channelId, productId, ...quiet}}
}

/** Gives a container these screens in place of its own, the last one on top. It may lie behind another. */
export function resetTo({navigation}: Container, routes: RouteEntry[]): void {
  if (routes.length) navigation?.reset({index: routes.length - 1, routes})
}
