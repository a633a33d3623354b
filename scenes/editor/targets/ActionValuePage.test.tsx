import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {SceneRoot} from '../../app/plugin'
// Import these lazily loaded screens up front, so that they open before a test times out.
import '../page/EditScene'
import './AutoExecSceneAction'
import './DNDMode'

const muteHome = {entityType: 'USER', entityId: '', properties: {DND: 'on'}}
const enableAutomation = {entityType: 'AUTO', entityId: 7, entityName: 'Night light', properties: {automationEnable: 1}}

test.each([
  ["the home's new setting", {action: muteHome, tapped: 'Disable', properties: {DND: 'off'}}],
  ["an automation's new state", {action: enableAutomation, tapped: 'Disable', properties: {automationEnable: '0'}}],
  [
    'a value that the user keeps, exactly as it was stored,',
    {action: enableAutomation, tapped: undefined, properties: {automationEnable: 1}},
  ],
])('returns %s to the editor', async (_value, {action, tapped, properties}) => {
  const phone = simulatePhone()
  openComponent(SceneRoot, 'EditScene', {selectedSceneInfo: {smartType: 'scene', actionList: [action]}})
  fireEvent.click(await screen.findByText('Enable'))
  await screen.findByRole('radio', {name: 'Enable', checked: true})
  if (tapped) fireEvent.click(screen.getByRole('radio', {name: tapped}))
  fireEvent.click(screen.getAllByText('OK').at(-1) ?? expect.fail('There is no OK'))
  const data = {actionInfo: {properties}}
  await waitFor(() => expect(phone.calls('rn/notice')).toMatchObject([{params: {data}}]))
})
