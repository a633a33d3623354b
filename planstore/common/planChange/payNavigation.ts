import {isSameId} from '@app/runtime/parse/isSameId'
import {type Container, getContainer} from '../../core/containers'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import type {RouteName, Routes} from '../../core/routes'
import type {DeviceRef, Id} from '../../core/types'

/** Screen to put into a container's stack, with its parameters. */
export type RouteEntry = {[N in RouteName]: {name: N; params?: Routes[N]}}[RouteName]

interface PaymentContainers {
  /** Keys of the containers in which the payment started and ended. */
  lastRnKey?: Id
  rnKey?: Id
  payOrderNo?: string
}

/** Returns the container in which a payment started, unless it is the current one or has excluded this order. */
export function getStartingContainer({lastRnKey, rnKey, payOrderNo = ''}: PaymentContainers): Container | undefined {
  if (!lastRnKey || isSameId(lastRnKey, rnKey)) return undefined
  const container = getContainer(lastRnKey)
  const isOrderExcluded = container?.exclude.includes(payOrderNo)
  return isOrderExcluded ? undefined : container
}

interface BaseRouteOptions {
  /** Without a camera, the plan hub is returned. */
  device?: Partial<DeviceRef>
  params?: object
  rnKey?: Id
}

/**
 * Returns the route to put below the next screen after a plan change: the camera's screen or the plan hub. Automatic
 * popups are turned off for it.
 */
export function getBaseRoute({device, params, rnKey}: BaseRouteOptions): RouteEntry {
  const commonParams = {...params, rnKey: Number(rnKey), suppressAutoModalsAfterReset: true}
  if (!device?.deviceId) return {name: 'vipStrategyMyServiceDetail', params: commonParams}
  return {name: 'vipStrategyServiceDetail', params: {...commonParams, ...pickDeviceRef(device)}}
}

/**
 * Replaces all screens of a container with the given ones, the last one on top. Also works while the container is
 * behind another one.
 */
export function resetTo({navigation}: Container, routes: RouteEntry[]): void {
  if (routes.length) navigation?.reset({index: routes.length - 1, routes})
}
