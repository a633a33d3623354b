import {createScreen} from '@app/workbench/test/createScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, renderHook, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {dispatch} from '../../core/appModel'
import {useFeatureGuide} from './useFeatureGuide'

const SHOW_GUIDE = 'common/showGuideDialogView'

/** Opens a screen on which the host app shows feature guides. */
function openScreen() {
  const phone = simulatePhone({guides: true})
  dispatch.app.update({userId: phone.user, configGuideList: []})
  const {wrapper, cover, uncover} = createScreen({name: 'Home'})
  renderHook(() => useFeatureGuide(), {wrapper})
  const waitForGuide = (id: string) => waitFor(() => expect(phone.front()?.params.id).toBe(id))
  return {phone, cover, uncover, waitForGuide}
}

const receiveGuides = (...ids: string[]) =>
  act(async () => {
    dispatch.app.update({configGuideList: ids.map(id => ({id, screenName: 'Home'}))})
  })

test('shows a guide only once, even if it arrives again while it is open', async () => {
  const {phone, waitForGuide} = openScreen()
  await receiveGuides('new scenes')
  await waitForGuide('new scenes')
  await receiveGuides('new scenes', 'new log')
  phone.choose('Not now')
  await waitForGuide('new log')
  expect(phone.calls(SHOW_GUIDE)).toHaveLength(2)
})

test('shows no guide while the user is on another page, and the latest one when they return', async () => {
  const {phone, cover, uncover, waitForGuide} = openScreen()
  cover()
  await receiveGuides('new scenes')
  await receiveGuides('new log')
  uncover()
  await waitForGuide('new log')
  expect(phone.calls(SHOW_GUIDE)).toHaveLength(1)
})
