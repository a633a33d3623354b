import {afterEach, expect, test} from 'vitest'
import {setDataTime} from './processData'
import {buildFullRenderRecord, type LaunchTiming} from './renderRecord'

// All times are in milliseconds.
const BOOT = 900
const RENDER = 1500
const DOWNLOAD = 200
const FLOW_START = 1000
const BASE_END = 1300
const BASE_WAIT = BASE_END - FLOW_START

afterEach(() => setDataTime(0))

const buildRecord = (containerInitProps: LaunchTiming, flowStart = FLOW_START) =>
  buildFullRenderRecord({screen: 'Home', flowStart, boot: BOOT, render: RENDER}, {containerInitProps})

test('subtracts the time that the container had to wait for the base bundle', () => {
  expect(buildRecord({base_end_ms: String(BASE_END), downLoadTimeMillis: DOWNLOAD})).toMatchObject({
    time_to_boot_js_millis: BOOT - BASE_WAIT,
    time_to_first_contentful_paint: BOOT + DOWNLOAD - BASE_WAIT,
    base_bundle_need_load: 1,
  })
})

test('subtracts nothing if the base bundle was already loaded', () => {
  expect(buildRecord({base_end_ms: BASE_END}, BASE_END + 1)).toMatchObject({
    time_to_boot_js_millis: BOOT,
    base_bundle_need_load: 0,
  })
})

test('contains how long the base bundle took to load', () => {
  const record = buildRecord({base_start_ms: '400', base_end_ms: '1300'})
  expect(record.time_to_base_js_millis).toBe(1300 - 400)
})

test('contains whether the plug-in had to be loaded', () => {
  expect(buildRecord({business_need_load: '1'}).business_need_load).toBe(1)
})

test.each(['business_need_load', 'base_bundle_need_load', 'time_to_base_js_millis'])(
  "omits %s if the host doesn't provide a valid value",
  field => {
    expect(buildRecord({business_need_load: '2'})).not.toHaveProperty(field)
  },
)

test("counts the plug-in as cached if the host doesn't say where it came from", () => {
  expect(buildRecord({}).render_pass_name).toBe('cache')
})

test('calculates the UI render time by subtracting the data time from the render time', () => {
  setDataTime(300)
  expect(buildRecord({})).toMatchObject({time_to_data_millis: 300, time_to_ui_render_millis: RENDER - 300})
})
