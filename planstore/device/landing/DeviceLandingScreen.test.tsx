import {signIn} from '@app/workbench/test/signIn'
import {NavigationContainer, useRoute} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {RoutesContext} from '../../common/EmbeddedScreen'
import {caches} from '../../core/caches'
import type {RouteName} from '../../core/routes'
import {DeviceLandingScreen} from './DeviceLandingScreen'

const Stack = createStackNavigator()
const createScreenStub = (name: RouteName) => async () => () => {
  const {startTime} = Object(useRoute().params)
  return <>{`${name} ${startTime ? 'first' : 'later'}`}</>
}
const routes = {
  vipStrategyServiceDetail: createScreenStub('vipStrategyServiceDetail'),
  vipStrategyGoods: createScreenStub('vipStrategyGoods'),
}

async function open(deviceId: string, lastPage?: 'Goods') {
  const phone = await signIn()
  await phone.cloud({delayMs: 100})
  const device = {deviceId, channelId: '0', productId: ''}
  if (lastPage) caches.deviceMiddleStoreNew.write(device, {data: lastPage})
  render(
    <RoutesContext value={routes}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{animation: 'none', headerShown: false}}>
          <Stack.Screen name="landing" component={DeviceLandingScreen} initialParams={device} />
        </Stack.Navigator>
      </NavigationContainer>
    </RoutesContext>,
  )
  return {phone, getCachedPage: () => caches.deviceMiddleStoreNew.read(device)?.data}
}

test("shows the screen of the last visit until the server's response calls for another one", async () => {
  const {getCachedPage} = await open('d1', 'Goods')
  await screen.findByText('vipStrategyGoods first')
  await screen.findByText('vipStrategyServiceDetail later')
  expect(getCachedPage()).toBe('deviceManage')
})

test("opens the camera's service screen after a failed request, and doesn't cache that decision", async () => {
  const {phone, getCachedPage} = await open('c2')
  phone.set({network: 'none'})
  await screen.findByText('vipStrategyServiceDetail first')
  expect(getCachedPage()).toBeUndefined()
})
