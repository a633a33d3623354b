import {expect, test} from 'vitest'
import {openTarget} from './openTarget'
import type {Navigation, Target} from './routes'

interface Routes {
  Home: undefined
  Plan: {planId: number}
}

test('opens a screen with the params of its route, checked by the compiler', () => {
  const opened: unknown[] = []
  const navigation = {push: (...to: unknown[]) => opened.push(to)} as unknown as Navigation<Routes>
  const chosen: Target<Routes> = {route: 'Plan', params: {planId: 7}}
  openTarget<Routes>(navigation, chosen)
  navigation.push('Home')
  navigation.push('Plan', {planId: 8})
  expect(opened).toEqual([['Plan', {planId: 7}], ['Home'], ['Plan', {planId: 8}]])

  // @ts-expect-error a field by another name
  navigation.push('Plan', {id: 8})
  // @ts-expect-error a screen that can't do without its parameters
  navigation.push('Plan')
  // @ts-expect-error a rule that forgets them
  const forgetful: Target<Routes> = {route: 'Plan'}
  expect(forgetful).toBeDefined()
})
