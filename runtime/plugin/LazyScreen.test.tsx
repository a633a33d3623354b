import {mockSignedInHost, openTestPlugin, TestScreen} from '@app/workbench/test/openTestPlugin'
import {fireEvent, waitFor} from '@testing-library/react'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import type {ScreenLoader} from './types'

// Silence React, which logs every crash.
beforeEach(() => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  onTestFinished(() => log.mockRestore())
})

const Crashing = () => {
  throw new Error('crash')
}

test('lets the user retry if a screen fails to load', async () => {
  mockSignedInHost()
  const load = vi
    .fn<ScreenLoader>()
    .mockRejectedValueOnce(new Error('offline while preloading'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(TestScreen)
  const plugin = openTestPlugin({routes: {First: load}})
  fireEvent.click(await plugin.findByText('Retry'))
  await plugin.findByText('First screen')
})

test('lets the user close a screen that crashes', async () => {
  mockSignedInHost()
  const exit = vi.fn()
  const plugin = openTestPlugin({exit, routes: {First: async () => Crashing}})
  fireEvent.click(await plugin.findByText('Close'))
  expect(exit).toHaveBeenCalledTimes(1)
})

test.each<[string, ScreenLoader, string]>([
  ['fails to load', () => Promise.reject(new Error('offline')), '"Error: offline"'],
  ['crashes', async () => Crashing, '"Error: crash"'],
])('reports the error once if a screen %s', async (_case, load, message) => {
  const {records} = mockSignedInHost()
  const plugin = openTestPlugin({routes: {First: load}})
  await plugin.findByText('Retry')
  await waitFor(() => expect(records).not.toEqual([]))
  expect(records).toMatchObject([{error_message: message}])
})
