import type {Locator} from 'playwright-core'
import {sampleCameras} from '../cloud/household/sampleCameras'
import {press} from './browserHelpers'
import type {BrowserPhone} from './openPhone'

/** Opens the settings of a camera's cloud services in the plan store. */
export const openDeviceSettings = (phone: BrowserPhone, camera = sampleCameras.frontDoor): Promise<Locator> =>
  phone.open('planstore', 'vipStrategySetting', camera)

const getSwitch = (settings: Locator, name: string, state = {}) =>
  settings.getByRole('switch', {name, exact: true, ...state})

export const pressSwitch = (settings: Locator, name: string): Promise<void> => press(getSwitch(settings, name))

/** Waits until a setting has this switch. With a `state`, waits until the switch has that, too. */
export const waitForSwitch = (
  settings: Locator,
  name: string,
  state: {checked?: boolean; disabled?: boolean} = {},
): Promise<void> => getSwitch(settings, name, state).waitFor()
