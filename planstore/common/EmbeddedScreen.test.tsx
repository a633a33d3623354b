import {createScreen} from '@app/workbench/test/createScreen'
import {useRoute} from '@react-navigation/native'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {EmbeddedScreen, RoutesContext} from './EmbeddedScreen'

const RouteProbe = ({route}: {route: object}) =>
  JSON.stringify([useRoute().name, route === useRoute(), useRoute().params])
const routes = {vipStrategyServiceDetail: async () => RouteProbe}
const Landing = () => <EmbeddedScreen name="vipStrategyServiceDetail" params={{enter_from: 'landing', isShare: true}} />

test("renders a screen under the parent's route, with the parameters of both merged", async () => {
  const {wrapper} = createScreen({name: 'landing', params: {rnKey: 7, enter_from: 'home'}})
  render(
    <RoutesContext value={routes}>
      <Landing />
    </RoutesContext>,
    {wrapper},
  )
  const params = {rnKey: 7, enter_from: 'landing', isShare: true}
  expect(await screen.findByText(JSON.stringify(['landing', true, params]))).toBeTruthy()
})
