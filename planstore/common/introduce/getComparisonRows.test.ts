import {expect, test} from 'vitest'
import {getComparisonRows} from './getComparisonRows'

const freeRows = [
  {text: 'service_compare_alarm_message', isFree: true},
  {text: 'service_compare_device_local_storage', isFree: true},
]

test('leaves out benefits that no plan on sale includes', () => {
  expect(getComparisonRows({})).toMatchObject(freeRows)
  expect(getComparisonRows({hasStorageStrategy: true, hasDeviceShareStrategy: true})).toMatchObject([
    ...freeRows,
    {text: 'service_compare_no_plan_device_share', isFree: true},
    {text: 'service_compare_no_plan_cloud_video', isFree: false},
  ])
})
