import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {refusal} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const FETCH_SWITCHES = 'vas.protect.DeviceSwitchGet'
const FETCH_ENCRYPTION = 'vas.inspection.GetDeviceEncryptMode'
const SAVE_INSPECTION = 'vas.inspection.SetDevSwitch'

const openSettings = () => openComponent(PlanStoreRoot, 'vipStrategySetting', sampleCameras.frontDoor)
const turnOn = async (name: string) => fireEvent.click(await screen.findByRole('switch', {name, checked: false}))

test("doesn't allow live view access if the user leaves during the request for the camera's encryption", async () => {
  const phone = simulatePhone()
  phone.cloud({
    answers: {[FETCH_SWITCHES]: {switchInfo: [], inspectionSwitchInfo: {inspectSwitch: 'on'}}},
    // The request at the start fails, so the tap on the switch has to repeat it.
    nextAnswers: {[FETCH_ENCRYPTION]: refusal()},
  })
  const settings = openSettings()
  await turnOn('Live View Permission')
  settings.unmount()
  await expect.poll(() => phone.requests(FETCH_ENCRYPTION)).toMatchObject([{status: 200}, {status: 200}])

  // Only this later change is saved.
  openSettings()
  await turnOn('Health Report Notifications')
  await expect.poll(() => phone.requests(SAVE_INSPECTION)).toMatchObject([{data: {pushStatus: 'on'}}])
})
