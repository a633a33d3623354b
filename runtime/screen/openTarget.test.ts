import {beforeEach, expect, test, vi} from 'vitest'
import {openTarget} from './openTarget'
import type {Navigation, Target} from './routes'

interface Routes {
  Home: undefined
  Plan: {planId: number}
}
const push: Navigation<Routes>['push'] = vi.fn()
beforeEach(() => vi.clearAllMocks())

test('opens the screen with its params', () => {
  openTarget<Routes>({push}, {route: 'Plan', params: {planId: 7}})
  expect(push).toHaveBeenCalledExactlyOnceWith('Plan', {planId: 7})
})

// The type check reports an error if one of these lines is allowed.
test("doesn't compile with params that don't match the route", () => {
  // @ts-expect-error an unknown param
  push('Plan', {id: 8})
  // @ts-expect-error a screen without its required params
  push('Plan')
  // @ts-expect-error a target without its required params
  const target: Target<Routes> = {route: 'Plan'}
  expect(target).toBeDefined()
})
