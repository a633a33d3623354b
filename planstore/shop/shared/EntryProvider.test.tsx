import {createScreen} from '@app/workbench/test/createScreen'
import {act, renderHook, screen} from '@testing-library/react'
import type {ComponentProps} from 'react'
import {expect, test} from 'vitest'
import {EntryProvider} from './EntryProvider'
import {useGoodsContext} from './useGoodsContext'

type ProviderProps = Omit<ComponentProps<typeof EntryProvider>, 'environment' | 'children'>

/** Renders the hook in one provider, or in another one nested in that. */
function renderContext(outer: ProviderProps, inner?: ProviderProps) {
  const {wrapper: Screen, leave, comeBack} = createScreen()
  const {result} = renderHook(useGoodsContext, {
    wrapper: ({children}) => (
      <Screen>
        <EntryProvider environment="oversea" {...outer}>
          {inner ? (
            <EntryProvider environment="oversea" {...inner}>
              {children}
            </EntryProvider>
          ) : (
            children
          )}
        </EntryProvider>
      </Screen>
    ),
  })
  return {context: result.current, leave, comeBack}
}

test('a nested provider keeps the outer routes that it does not override', () => {
  const outerRoutes = {
    StrategyDetail: {routeName: 'vipStrategyStrategyDetail'},
    AppleRestore: {routeName: 'AppleRestore'},
  } as const
  const innerRoutes = {AppleRestore: {routeName: 'PurchaseInfos'}} as const
  const {context} = renderContext({routesMap: outerRoutes}, {routesMap: innerRoutes})
  expect(context.routes).toEqual({
    StrategyDetail: outerRoutes.StrategyDetail,
    AppleRestore: innerRoutes.AppleRestore,
  })
})

test('a nested provider inherits nothing but routes', () => {
  const {context} = renderContext({enter_from: 'shop'}, {chargeType: 'aiInsightStrategy'})
  expect(context).toMatchObject({chargeType: 'aiInsightStrategy', enterFrom: ''})
})

test('shows the loading overlay until loading has ended', () => {
  const {context} = renderContext({})
  act(() => context.setLoading(true))
  screen.getByRole('progressbar')
  act(() => context.setLoading(false))
  expect(screen.queryByRole('progressbar')).toBeNull()
})

test('hides the loading overlay while another screen is in front', () => {
  const {context, leave, comeBack} = renderContext({})
  act(() => context.setLoading(true))
  leave()
  expect(screen.queryByRole('progressbar')).toBeNull()
  comeBack()
  screen.getByRole('progressbar')
})
