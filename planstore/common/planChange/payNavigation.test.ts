import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {createNavigationContainerRef} from '@react-navigation/native'
import {expect, test, vi} from 'vitest'
import {registerContainer, setNavigation} from '../../core/containers'
import {getBaseRoute, getStartingContainer, resetTo} from './payNavigation'

const createContainer = () => registerContainer({enter_from: '', params: {}})

/**
 * Creates the containers of a payment that has started in the shop and ended in another container. The shop then shows
 * its result.
 */
function createPaymentContainers() {
  const shop = createContainer()
  return {shop, keys: {lastRnKey: String(shop.key), rnKey: createContainer().key}}
}

test('finds the container in which a payment started', () => {
  const {shop, keys} = createPaymentContainers()
  expect(getStartingContainer({...keys, payOrderNo: '9001'})).toBe(shop)
})

// The shop excludes an unfinished order that has prevented a new one. Its result must not change the shop's screens.
test('finds no container if the one in which the payment started has excluded the order', () => {
  const {shop, keys} = createPaymentContainers()
  shop.exclude.push('9001')
  expect(getStartingContainer({...keys, payOrderNo: '9001'})).toBeUndefined()
})

test('finds no other container if the payment started and ended in the same one', () => {
  const shop = createContainer()
  expect(getStartingContainer({lastRnKey: String(shop.key), rnKey: shop.key})).toBeUndefined()
})

test('finds no container if the key of the starting one is missing', () => {
  createContainer()
  expect(getStartingContainer({})).toBeUndefined()
})

const {frontDoor} = sampleCameras

test.each([
  ["a camera's screen", frontDoor, {name: 'vipStrategyServiceDetail', params: frontDoor}],
  ['the plan hub without a camera', undefined, {name: 'vipStrategyMyServiceDetail', params: {}}],
])('after a plan change, puts %s below the next screen, without automatic popups', (_case, device, {name, params}) => {
  const givenParams = {batchBuy: 'true', suppressAutoModalsAfterReset: false}
  expect(getBaseRoute({device, params: givenParams, rnKey: '7'})).toEqual({
    name,
    params: {...params, batchBuy: 'true', suppressAutoModalsAfterReset: true, rnKey: 7},
  })
})

function createContainerWithStack() {
  const container = createContainer()
  const stack = createNavigationContainerRef()
  setNavigation(container, stack)
  return {container, reset: vi.spyOn(stack, 'reset').mockReturnValue()}
}

test('replaces the screens of a container, with the last one on top', () => {
  const {container, reset} = createContainerWithStack()
  const hub = {name: 'vipStrategyMyServiceDetail'} as const
  const result = {name: 'vipStrategyResult'} as const
  resetTo(container, [hub, result])
  expect(reset).toHaveBeenCalledWith({index: 1, routes: [hub, result]})
})

test('keeps the screens of a container if there are none to replace them', () => {
  const {container, reset} = createContainerWithStack()
  resetTo(container, [])
  expect(reset).not.toHaveBeenCalled()
})
