import {afterEach, expect, test} from 'vitest'
import {setDataTime} from './processData'
import {buildFullRenderRecord, type LaunchTiming} from './renderRecord'

afterEach(() => setDataTime(0))

const buildRecord = (containerInitProps: LaunchTiming, flowStart = 1000) =>
  buildFullRenderRecord({screen: 'Home', flowStart, boot: 900, render: 1500}, {containerInitProps})

test('separates the load time of the base bundle from that of the plug-in', () => {
  const timing = {base_start_ms: '400', base_end_ms: '1300', downLoadTimeMillis: 200, business_need_load: '1'}
  expect(buildRecord(timing)).toMatchObject({
    time_to_boot_js_millis: 600,
    time_to_first_contentful_paint: 800,
    base_bundle_need_load: 1,
    time_to_base_js_millis: 900,
    business_need_load: 1,
    render_pass_name: 'cache',
  })
})

test('counts no load time for a base bundle that was already loaded', () => {
  expect(buildRecord({base_end_ms: 1300}, 2000)).toMatchObject({time_to_boot_js_millis: 900, base_bundle_need_load: 0})
})

test("omits values that the host doesn't provide", () => {
  const record = buildRecord({business_need_load: '2'})
  for (const field of ['business_need_load', 'base_bundle_need_load', 'time_to_base_js_millis'])
    expect(record).not.toHaveProperty(field)
})

test('calculates the UI render time by subtracting the data time from the render time', () => {
  setDataTime(300)
  expect(buildRecord({})).toMatchObject({time_to_data_millis: 300, time_to_ui_render_millis: 1200})
})
