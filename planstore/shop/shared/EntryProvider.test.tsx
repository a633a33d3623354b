import {createScreen} from '@app/workbench/test/createScreen'
import {act, renderHook, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {EntryProvider} from './EntryProvider'
import {useGoodsContext} from './useGoodsContext'

test('gives a nested provider its own context, with the outer routes unless it overrides them', () => {
  const outerRoutes = {
    StrategyDetail: {routeName: 'vipStrategyStrategyDetail'},
    AppleRestore: {routeName: 'AppleRestore'},
  } as const
  const innerRoutes = {AppleRestore: {routeName: 'PurchaseInfos'}} as const
  const {wrapper: Screen} = createScreen()
  const {result} = renderHook(useGoodsContext, {
    wrapper: ({children}) => (
      <Screen>
        <EntryProvider environment="oversea" enter_from="shop" routesMap={outerRoutes}>
          <EntryProvider environment="oversea" chargeType="aiInsightStrategy" routesMap={innerRoutes}>
            {children}
          </EntryProvider>
        </EntryProvider>
      </Screen>
    ),
  })
  expect(result.current).toMatchObject({chargeType: 'aiInsightStrategy', enterFrom: ''})
  expect(result.current.routes).toEqual({...outerRoutes, ...innerRoutes})
})

test('hides the loading overlay while another screen is in front', () => {
  const {wrapper: Screen, leave, comeBack} = createScreen()
  const {result} = renderHook(useGoodsContext, {
    wrapper: ({children}) => (
      <Screen>
        <EntryProvider environment="oversea">{children}</EntryProvider>
      </Screen>
    ),
  })
  act(() => result.current.setLoading(true))
  screen.getByRole('progressbar')
  leave()
  expect(screen.queryByRole('progressbar')).toBeNull()
  comeBack()
  screen.getByRole('progressbar')
  act(() => result.current.setLoading(false))
  expect(screen.queryByRole('progressbar')).toBeNull()
})
