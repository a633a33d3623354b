import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {setShopSettings} from '@app/workbench/host/payment/shopSettings'
import {openComponent} from '@app/workbench/test/openComponent'
import {pressButton} from '@app/workbench/test/pressButton'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {skipThrottle} from '@app/workbench/test/skipThrottle'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getPurchaseFacts} from '../buying/purchaseChecks'

const TURN_ON_AI_DETECTION = 'vas.protect.SetDeviceAbilityBatch'
/** AI detection is only turned on if a camera has this flag. */
const camera = sampleCameras.withDevPaasFlag

test.each(['vipStrategyServiceIntroduce', 'vipStrategyServiceDetail'])(
  'activates an unused plan and its AI detection after a tap on the promotion banner of %s',
  async component => {
    skipThrottle()
    const phone = simulatePhone()
    await setShopSettings(phone, {unusedPlans: true, promotion: true})
    openComponent(PlanStoreRoot, component, camera)
    const banner = await screen.findByText(/^Spring offer/)
    // The banner applies the last results of the purchase checks, so wait for them.
    await waitFor(() => expect(getPurchaseFacts(camera).unused).toBe(true))
    // The banner leads to the shop, but users with an unused plan are first asked whether to activate that one.
    fireEvent.click(banner)
    await screen.findByText(/plans that still have room for a camera/)
    await pressButton('Activate')

    const [plan] = await screen.findAllByRole('checkbox')
    fireEvent.click(plan as HTMLElement)
    fireEvent.click(await screen.findByText('Activate Plan'))
    await screen.findByText('Do you want to activate this plan?')
    await pressButton('Activate')
    await expect.poll(() => phone.requests(TURN_ON_AI_DETECTION)).toMatchObject([{data: {deviceInfoList: [camera]}}])
  },
)
