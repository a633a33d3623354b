import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {SceneRoot} from '../../app/plugin'
// Import these lazily loaded screens up front, so that they open before a test times out.
import '../page/EditScene'
import './SelectEnumeration'
import './SelectRange'
import './SelectTabSlider'
import './SelectTime'

const brightness = {range: [0, 1000], step: 10, multiple: 10, unit: '%'}
const last = (name: string) => screen.getAllByText(name).at(-1) ?? expect.fail(name)

test.each([
  ['d5', 'Lamp', {brightness: '{"rule":">","value":250}'}, {title: 'Brightness: >25%', showType: 3, ...brightness}],
  ['d4', 'Back door sensor', {leftOpen: 3605}, {title: 'Left open: 1h5s', showType: 2}],
  ['d2', 'Garage recorder', {zone: 'left'}, {title: 'Zone entered: Left', showType: 1}],
  ['d3', 'Living room sensor', {tempe_current: '{"min":-5,"max":28,"rule":"in"}'}, undefined],
])("keeps a trigger's value if it's reopened and confirmed: %s", async (entityId, entityName, properties, shown) => {
  const phone = simulatePhone()
  const exterior = shown ? [{enumeration: Object.keys(properties)[0], ...shown}] : []
  const channel = {chnId: '2', chnName: 'Yard'}
  const condition = {entityType: 'DEVICE', entityId, entityName, productId: 'p1', ...channel, properties, exterior}
  const ext = JSON.stringify({selectedSceneInfo: {smartType: 'auto', conditionList: [condition]}})
  render(<SceneRoot component="EditScene" hostProps={{ext}} />)
  fireEvent.click(await screen.findByText(entityName))
  // The editor underneath has an OK button, too.
  await waitFor(() => expect(screen.getAllByText('OK')).toHaveLength(2))
  fireEvent.click(last('OK'))
  const notice = () => phone.entries('call').find(({path}) => path === 'rn/notice')?.params
  await waitFor(() =>
    expect(notice()).toMatchObject({
      data: {messageType: 'selectDeviceCondition', conditionInfo: {entityId, ...channel, properties, exterior}},
    }),
  )
})
