import {render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {test} from 'vitest'
import {RNView} from './RNView'

const Card = ({deviceId}: {deviceId: string}) => <Text>Card of {deviceId}</Text>
const DefaultPage = ({initialRouteName}: {initialRouteName: string}) => <Text>No route named {initialRouteName}</Text>
const routes = {Card: async () => Card, DefaultPage: async () => DefaultPage}

test('passes its props to the route', async () => {
  render(<RNView MAIN_SCREENS={routes} initialRouteName="Card" deviceId="cam1" />)
  await screen.findByText('Card of cam1')
})

test('shows `DefaultPage` when `initialRouteName` changes to an unknown route', async () => {
  const {rerender} = render(<RNView MAIN_SCREENS={routes} initialRouteName="Card" deviceId="cam1" />)
  await screen.findByText('Card of cam1')
  rerender(<RNView MAIN_SCREENS={routes} initialRouteName="Unknown" />)
  await screen.findByText('No route named Unknown')
})
