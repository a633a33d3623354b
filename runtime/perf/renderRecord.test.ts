import {afterEach, expect, test} from 'vitest'
import {setDataTime} from './processData'
import {buildFullRenderRecord, type LaunchTiming} from './renderRecord'

// Durations in milliseconds.
const BOOT = 900
const RENDER = 1500
const DOWNLOAD = 200

// Times in milliseconds. The container opens while the base bundle is still loading, and has to wait for it.
const BASE_START = 400
const FLOW_START = 1000
const BASE_END = 1300
const BASE_WAIT = BASE_END - FLOW_START

afterEach(() => setDataTime(0))

const buildRecord = (containerInitProps: LaunchTiming, flowStart = FLOW_START) =>
  buildFullRenderRecord({screen: 'Home', flowStart, boot: BOOT, render: RENDER}, {containerInitProps})

test('subtracts the time that the container had to wait for the base bundle', () => {
  expect(buildRecord({base_end_ms: String(BASE_END), downLoadTimeMillis: DOWNLOAD})).toMatchObject({
    time_to_boot_js_millis: BOOT - BASE_WAIT,
    // Despite its name, this doesn't include the time to render.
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
  const record = buildRecord({base_start_ms: String(BASE_START), base_end_ms: String(BASE_END)})
  expect(record.time_to_base_js_millis).toBe(BASE_END - BASE_START)
})

test('contains whether the plug-in had to be loaded', () => {
  expect(buildRecord({business_need_load: '1'}).business_need_load).toBe(1)
})

test.each<[string, LaunchTiming]>([
  ['business_need_load', {business_need_load: 'neither 0 nor 1'}],
  ['base_bundle_need_load', {base_start_ms: BASE_START}],
  ['time_to_base_js_millis', {base_end_ms: BASE_END}],
])("omits %s if the host doesn't provide the necessary values", (field, timing) => {
  expect(buildRecord(timing)).not.toHaveProperty(field)
})

test("counts the plug-in as cached if the host doesn't say where it came from", () => {
  expect(buildRecord({}).render_pass_name).toBe('cache')
})

test('calculates the UI render time by subtracting the time for loading data from the render time', () => {
  setDataTime(300)
  expect(buildRecord({})).toMatchObject({time_to_data_millis: 300, time_to_ui_render_millis: RENDER - 300})
})
