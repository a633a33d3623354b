import {createScreen} from '@app/workbench/test/createScreen'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {Linking, NativeModules} from 'react-native'
import {expect, test, vi} from 'vitest'
import {LShareModal} from './LShareModal'
import {shareBridge} from './shareBridge'

const mockHost = (answer: object) => {
  const postNative = vi.fn(async (_call: string) => JSON.stringify(answer))
  NativeModules.SBBridgeNative = {postNative}
  return postNative
}

test.each<[string, Record<string, unknown> | undefined, string]>([
  ['sends only the path if there are no params', undefined, 'mv://x'],
  ['omits falsy params', {a: 0, b: '', c: null, d: 'two words'}, 'mv://x?d=two words'],
  ['keeps the question mark if params is an empty object', {}, 'mv://x?'],
  [
    'encodes URLs and objects',
    {url: 'https://a.b/?c', r: {l: [1]}},
    'mv://x?url=https%3A%2F%2Fa.b%2F%3Fc&r=%7B%22l%22:%5B1%5D%7D',
  ],
])('%s', async (_case, params, text) => {
  const postNative = mockHost({success: true, result: 'done'})
  await expect(shareBridge.postNative('mv://x', params)).resolves.toBe('done')
  expect(postNative).toHaveBeenCalledWith(text)
})

test('rejects with the unparsed response if the host reports a failure', async () => {
  mockHost({success: false, msg: 'no'})
  await expect(shareBridge.postNative('mv://x')).rejects.toBe('{"success":false,"msg":"no"}')
})

test('shares only if WeChat is installed, and otherwise shows a message', async () => {
  const postNative = mockHost({success: true})
  const canOpen = vi.spyOn(Linking, 'canOpenURL').mockResolvedValueOnce(false).mockResolvedValue(true)
  render(<LShareModal visible />, {wrapper: createScreen().wrapper})
  await act(async () => fireEvent.click(screen.getByLabelText('Moments')))
  expect(screen.getByText('WeChat not installed!')).toBeTruthy()
  expect(postNative).not.toHaveBeenCalled()
  await act(async () => fireEvent.click(screen.getByLabelText('WeChat Friends')))
  expect(postNative.mock.calls[0]?.[0]).toMatch(
    /^mv:\/\/common\/wechatFriends\?title=Lucky Wheel&url=https%3A%2F%2F.*&icon=/,
  )
  canOpen.mockRestore()
})
