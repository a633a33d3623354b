import {createScreen} from '@app/workbench/test/createScreen'
import {useRoute} from '@react-navigation/native'
import {render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {expect, test, vi} from 'vitest'
import {EmbeddedScreen, RoutesContext} from './EmbeddedScreen'

const onRender = vi.fn()

function DetailScreen({route}: {route: object}) {
  onRender({routeProp: route, routeOfHook: useRoute()})
  return <Text>Details</Text>
}

test("renders a screen under the parent's route, with the parameters of both merged", async () => {
  const {wrapper} = createScreen({name: 'landing', params: {rnKey: 7, enter_from: 'home'}})
  render(
    <RoutesContext value={{vipStrategyServiceDetail: async () => DetailScreen}}>
      <EmbeddedScreen name="vipStrategyServiceDetail" params={{enter_from: 'landing', isShare: true}} />
    </RoutesContext>,
    {wrapper},
  )
  await screen.findByText('Details')
  const {routeProp, routeOfHook} = onRender.mock.lastCall?.[0] ?? {}
  expect(routeProp).toMatchObject({name: 'landing', params: {rnKey: 7, enter_from: 'landing', isShare: true}})
  expect(routeOfHook).toBe(routeProp)
})
