import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {late} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {renderHook, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {useShortcutScenes} from './useShortcutScenes'

const GET_SCENES = 'iot.smart.GetMixtureHomeList'

test('ignores a late response for the previously selected home', async () => {
  const phone = simulatePhone()
  await phone.cloud({nextAnswers: {[GET_SCENES]: late(200)}})
  let familyId: string = familyIds.mapleStreet
  const {result, rerender} = renderHook(() => useShortcutScenes({familyId, cached: false}))
  await waitFor(() => expect(phone.requests(GET_SCENES)).toHaveLength(1))
  familyId = familyIds.cabin
  rerender()
  await waitFor(() => expect(result.current.value).toMatchObject([{name: 'Leave the cabin'}]))
  await waitFor(() => expect(phone.requests(GET_SCENES)).toMatchObject([{status: 200}, {status: 200}]))
  expect(result.current.value).toMatchObject([{name: 'Leave the cabin'}])
})
