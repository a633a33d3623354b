import {signIn} from '@app/workbench/test/signIn'
import {renderHook, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {cacheMode, useCachedMode} from '../mode/modeCache'
import {useDeviceSwitches} from './useDeviceSwitches'

const camera = {deviceId: 'garden', channelId: '0', productId: 'kit'}

test('forgets the recording mode of a camera whose new plan has none', async () => {
  const phone = await signIn()
  phone.cloud({answers: {'vas.protect.DeviceSwitchGet': {switchInfo: [], inspectionSwitchInfo: {}}}})
  cacheMode([camera], 'uninterrupted')
  const {result} = renderHook(() => {
    useDeviceSwitches(camera, {onLoaded() {}, onFailed() {}})
    return useCachedMode(camera)
  })
  await waitFor(() => expect(result.current).toBe(''))
})
