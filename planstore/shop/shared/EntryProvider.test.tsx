/*
 * Renders one EntryProvider inside another and reads the context that the inner one supplies, to
 * pin down what nesting passes on. Both tests go through one helper, which takes the props of the
 * outer and the inner provider separately. Routes are merged key by key, while the other fields
 * checked here start again from the inner provider's own defaults.
 */
import {renderHook} from '@testing-library/react'
import type {ComponentProps} from 'react'
import {expect, test} from 'vitest'
import {EntryProvider} from './EntryProvider'
import {useGoodsContext} from './useGoodsContext'

type ProviderProps = Omit<ComponentProps<typeof EntryProvider>, 'environment' | 'children'>

/** Returns the context of a provider that is nested in another one. */
function getNestedContext(outer: ProviderProps, inner: ProviderProps) {
  const {result} = renderHook(useGoodsContext, {
    wrapper: ({children}) => (
      <EntryProvider environment="oversea" {...outer}>
        <EntryProvider environment="oversea" {...inner}>
          {children}
        </EntryProvider>
      </EntryProvider>
    ),
  })
  return result.current
}

test('a nested provider keeps the outer routes that it does not override', () => {
  const outerRoutes = {
    StrategyDetail: {routeName: 'vipStrategyStrategyDetail'},
    AppleRestore: {routeName: 'AppleRestore'},
  } as const
  const innerRoutes = {AppleRestore: {routeName: 'PurchaseInfos'}} as const
  const context = getNestedContext({routesMap: outerRoutes}, {routesMap: innerRoutes})
  expect(context.routes).toEqual({
    StrategyDetail: outerRoutes.StrategyDetail,
    AppleRestore: innerRoutes.AppleRestore,
  })
})

test('a nested provider inherits nothing but routes', () => {
  // The inner provider gets no props of its own, so 'shop' and 'aiInsightStrategy' would show up
  // below if it fell back on the outer context.
  const context = getNestedContext({enter_from: 'shop', chargeType: 'aiInsightStrategy'}, {})
  expect(context).toMatchObject({enterFrom: '', chargeType: 'vipStrategy'})
})
