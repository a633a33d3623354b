import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {unusedOperations} from './unusedOperations'

test("asks for access to the phone's images", async () => {
  const phone = simulatePhone({system: 'android'})
  await unusedOperations.getPermission()
  expect(phone.calls('permission/request')).toMatchObject([
    {params: {permission: ['android.permission.READ_MEDIA_IMAGES']}},
  ])
})
