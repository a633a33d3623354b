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

/** Embeds a screen in "landing". Returns the route that the embedded screen gets as a prop and from `useRoute`. */
async function embedScreen() {
  const {wrapper} = createScreen({name: 'landing', params: {rnKey: 7, enter_from: 'home'}})
  render(
    <RoutesContext value={{vipStrategyServiceDetail: async () => DetailScreen}}>
      <EmbeddedScreen name="vipStrategyServiceDetail" params={{enter_from: 'landing', isShare: true}} />
    </RoutesContext>,
    {wrapper},
  )
  await screen.findByText('Details')
  return onRender.mock.lastCall?.[0]
}

// An embedded screen isn't in the navigator's stack, so it has no route of its own.
test("gives an embedded screen its parent's route, with its own parameters taking precedence", async () => {
  const {routeProp} = await embedScreen()
  expect(routeProp).toMatchObject({name: 'landing', params: {rnKey: 7, enter_from: 'landing', isShare: true}})
})

test('returns the same route from `useRoute`', async () => {
  const {routeProp, routeOfHook} = await embedScreen()
  expect(routeOfHook).toBe(routeProp)
})
