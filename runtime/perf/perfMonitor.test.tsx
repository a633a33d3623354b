import {mockHost} from '@app/workbench/test/mockHost'
import {render} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {type MonitoredProps, PerfMonitor} from './PerfMonitor'
import {PerformanceMeasureView} from './PerformanceMeasureView'
import {PerformanceProfiler} from './PerformanceProfiler'
import {sendPerfMonitorLog} from './sendPerfMonitorLog'

const page = {appId: 'scenes'}
const waitForRecords = () => new Promise(resolve => setTimeout(resolve, 5))

test('sends one record per container, when its first screen becomes usable', async () => {
  const {records} = mockHost({'common/getApplicationInfo?': {networkType: '5g'}})
  const container = (interactive: boolean, bundleVersion: string) => (
    <PerformanceProfiler module="scenes" bundleVersion={bundleVersion}>
      <PerformanceMeasureView screenName="Home" interactive={interactive} />
    </PerformanceProfiler>
  )
  render(container(true, 'commitid'))
  const {rerender} = render(container(false, '1'))
  await waitForRecords()
  expect(records).toEqual([])
  rerender(container(true, '1'))
  rerender(container(false, '1'))
  rerender(container(true, '1'))
  await waitForRecords()
  expect(records).toHaveLength(1)
  expect(records[0]).toMatchObject({
    event_id: 'f_view_homeScreen',
    screen_name: 'Home',
    module: 'scenes',
    app_net_status: '5g',
  })
})

test('reports only the first load of a screen', async () => {
  const {records} = mockHost({'common/getCurRNPage': page, 'common/getApplicationInfo?': {networkType: '5g'}})
  let complete: MonitoredProps['onLoadComplete'] = () => {}
  const Screen = PerfMonitor(({onLoadComplete}: MonitoredProps) => {
    complete = onLoadComplete
    return null
  })
  const {rerender} = render(<Screen />)
  rerender(<Screen />)
  complete({f_screen_name: 'vHome', f_data_type: 'cache'})
  complete({f_screen_name: 'vHome', f_data_type: 'network'})
  await vi.waitFor(() => expect(records).toHaveLength(1))
  expect(records[0]).toMatchObject({
    event_id: 'f_screen_loading',
    f_screen_name: 'vHome',
    f_data_type: 'cache',
    f_loading_interaction: expect.any(Number),
    f_render_total: 2,
    rn_info: JSON.stringify(page),
    f_net_info: '{"networkType":"5g"}',
  })
})

test("reports a load even if the host doesn't respond", async () => {
  const {records} = mockHost()
  await sendPerfMonitorLog({f_screen_name: 'vHome', f_loading_interaction: 12})
  expect(records.map(({event}) => event)).toEqual([
    'WithPerformanceTimingRnInfo',
    'WithPerformanceTimingNetInfo',
    'Tracking',
  ])
  expect(records[2]).toMatchObject({
    f_data_type: 'custom',
    f_loading_interaction: 12,
    f_render_total: 0,
    rn_info: '{"version":"not rn message","error_module_rn":"not rn message"}',
    f_net_info: '{}',
  })
})
