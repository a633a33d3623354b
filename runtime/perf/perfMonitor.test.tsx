import {mockHost} from '@app/workbench/test/mockHost'
import {render} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {type MonitoredProps, PerfMonitor} from './PerfMonitor'
import {PerformanceMeasureView} from './PerformanceMeasureView'
import {DEVELOPMENT_VERSION, PerformanceProfiler} from './PerformanceProfiler'
import {sendPerfMonitorLog} from './sendPerfMonitorLog'

/** Host call with empty parameters, which `mockHost` marks with "?". */
const GET_NETWORK_TYPE = 'common/getApplicationInfo?'

test('reports only the first usable screen of a container', async () => {
  const {records} = mockHost({[GET_NETWORK_TYPE]: {networkType: '5g'}})
  render(
    <PerformanceProfiler module="scenes" bundleVersion="1">
      <PerformanceMeasureView screenName="Still loading" interactive={false} />
      <PerformanceMeasureView screenName="Home" interactive />
      <PerformanceMeasureView screenName="Log" interactive />
    </PerformanceProfiler>,
  )
  await vi.waitFor(() => expect(records).not.toEqual([]))
  expect(records).toMatchObject([
    {event_id: 'f_view_homeScreen', screen_name: 'Home', module: 'scenes', app_net_status: '5g'},
  ])
})

test('sends no record in a development build', async () => {
  const {records} = mockHost({[GET_NETWORK_TYPE]: {}})
  const openBuild = (bundleVersion: string) =>
    render(
      <PerformanceProfiler bundleVersion={bundleVersion}>
        <PerformanceMeasureView screenName="Home" interactive />
      </PerformanceProfiler>,
    )
  openBuild(DEVELOPMENT_VERSION)
  // Also open a release build, which must send a record, and expect only that.
  openBuild('1')
  await vi.waitFor(() => expect(records).not.toEqual([]))
  expect(records).toMatchObject([{bundle_version: '1'}])
})

test('reports only the first load of a screen, with the number of renders until then', async () => {
  const page = {appId: 'scenes'}
  const {records} = mockHost({'common/getCurRNPage': page, [GET_NETWORK_TYPE]: {networkType: '5g'}})
  let onLoadComplete: MonitoredProps['onLoadComplete'] = () => {}
  const Screen = PerfMonitor((props: MonitoredProps) => {
    onLoadComplete = props.onLoadComplete
    return null
  })
  const {rerender} = render(<Screen />)
  rerender(<Screen />)
  onLoadComplete({f_screen_name: 'vHome', f_data_type: 'cache'})
  onLoadComplete({f_screen_name: 'vHome', f_data_type: 'network'})
  await vi.waitFor(() => expect(records).not.toEqual([]))
  expect(records).toMatchObject([
    {
      event_id: 'f_screen_loading',
      f_screen_name: 'vHome',
      f_data_type: 'cache',
      f_loading_interaction: expect.any(Number),
      f_render_total: 2,
      rn_info: JSON.stringify(page),
      f_net_info: '{"networkType":"5g"}',
    },
  ])
})

test('reports a load with placeholders if the host rejects the calls for page and network data', async () => {
  const {records} = mockHost()
  await sendPerfMonitorLog({f_screen_name: 'vHome', f_loading_interaction: 12})
  expect(records).toMatchObject([
    // The two rejected calls.
    {event: 'WithPerformanceTimingRnInfo'},
    {event: 'WithPerformanceTimingNetInfo'},
    {
      event: 'Tracking',
      f_data_type: 'custom',
      f_loading_interaction: 12,
      f_render_total: 0,
      rn_info: '{"version":"not rn message","error_module_rn":"not rn message"}',
      f_net_info: '{}',
    },
  ])
})
