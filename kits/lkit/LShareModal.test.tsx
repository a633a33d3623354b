import {settings} from '@app/runtime/edition/settings'
import {createScreen} from '@app/workbench/test/createScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Linking} from 'react-native'
import {expect, test, vi} from 'vitest'
import {LShareModal} from './LShareModal'

test.each([
  ['WeChat Friends', 'common/wechatFriends'],
  ['Moments', 'common/wechatMoments'],
])('shares its only page, the lucky wheel, on WeChat: %s', async (target, path) => {
  const phone = simulatePhone()
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  render(<LShareModal visible />, {wrapper: createScreen().wrapper})
  fireEvent.click(screen.getByLabelText(target))
  await waitFor(() => expect(phone.calls(path)).toHaveLength(1))
  expect(phone.calls(path)).toMatchObject([{params: {title: 'Lucky Wheel', url: settings.luckyWheelPage}}])
})

test("shows a message instead of sharing if WeChat isn't installed", async () => {
  const phone = simulatePhone()
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(false)
  render(<LShareModal visible />, {wrapper: createScreen().wrapper})
  fireEvent.click(screen.getByLabelText('Moments'))
  expect(await screen.findByText('WeChat not installed!')).toBeTruthy()
  expect(phone.calls('common/wechatMoments')).toEqual([])
})
