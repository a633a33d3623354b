import {NavigationContainer, useRoute} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {EmbeddedScreen, RoutesContext} from './EmbeddedScreen'

const Stack = createStackNavigator()

const RouteProbe = ({route}: {route: object}) =>
  JSON.stringify([useRoute().name, route === useRoute(), useRoute().params])
const routes = {vipStrategyServiceDetail: async () => RouteProbe}
const Landing = () => <EmbeddedScreen name="vipStrategyServiceDetail" params={{enter_from: 'landing', isShare: true}} />

test("renders a screen under the parent's route, with the parameters of both merged", async () => {
  render(
    <RoutesContext value={routes}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="landing" component={Landing} initialParams={{rnKey: 7, enter_from: 'home'}} />
        </Stack.Navigator>
      </NavigationContainer>
    </RoutesContext>,
  )
  const params = {rnKey: 7, enter_from: 'landing', isShare: true}
  expect(await screen.findByText(JSON.stringify(['landing', true, params]))).toBeTruthy()
})
