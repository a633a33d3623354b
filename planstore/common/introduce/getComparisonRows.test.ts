import {expect, test} from 'vitest'
import {getComparisonRows} from './getComparisonRows'

const freeRows = [
  {text: 'service_compare_alarm_message', isFree: true},
  {text: 'service_compare_device_local_storage', isFree: true},
]

test('compares only what every camera offers if no plan on sale includes more', () => {
  expect(getComparisonRows({})).toMatchObject(freeRows)
})

test('adds the benefits that a plan on sale includes', () => {
  expect(getComparisonRows({hasStorageStrategy: true, hasDeviceShareStrategy: true})).toMatchObject([
    ...freeRows,
    // Without a plan, a camera can be shared, too, but with fewer people.
    {text: 'service_compare_no_plan_device_share', isFree: true},
    {text: 'service_compare_no_plan_cloud_video', isFree: false},
  ])
})
