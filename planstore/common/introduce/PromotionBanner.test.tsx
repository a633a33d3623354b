import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getPurchaseFacts} from '../buying/purchaseChecks'

const camera = sampleCameras.withDevPaasFlag

test.each(['vipStrategyServiceIntroduce', 'vipStrategyServiceDetail'])(
  'activates an unused plan and its AI detection after a tap on the promotion banner of %s',
  async component => {
    const phone = simulatePhone()
    await phone.callCloud('workbench.plans.Set', {unusedPlans: true, promotion: true})
    openComponent(PlanStoreRoot, component, camera)
    const banner = await screen.findByText(/^Spring offer/)
    await waitFor(() => expect(getPurchaseFacts(camera).unused).toBe(true))
    fireEvent.click(banner)
    const press = async (id: string) => {
      await waitFor(() => expect(document.getElementById(id)).not.toBeNull())
      fireEvent.click(document.getElementById(id) as HTMLElement)
    }
    await press('vipStrategyGlobalUnused_confirm_e314bd')
    await press('UnusedStrategy_selected_693c07')
    await press('UnusedStrategy_enable_4137de')
    await press('UnusedStrategy_enabledialog_ok_352878')
    await expect.poll(() => phone.requests('vas.protect.SetDeviceAbilityBatch')).toHaveLength(1)
  },
)
