import {mockHost} from '@app/workbench/test/mockHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {Button, Text} from 'react-native'
import {beforeEach, expect, test, vi} from 'vitest'
import {ErrorBoundary, type FailureViewProps} from './ErrorBoundary'
import {markReported} from './markReported'

const Failure = ({onRetry, onClose}: FailureViewProps) => (
  <>
    <Button title="Retry" onPress={onRetry} />
    <Button title="Close" onPress={onClose} />
  </>
)
let isBroken = true
function Screen() {
  if (isBroken) throw new Error('no such scene')
  return <Text>Scenes</Text>
}
let host: ReturnType<typeof mockHost>

beforeEach(() => {
  isBroken = true
  host = mockHost()
  // Silence React, which logs every crash.
  vi.spyOn(console, 'error').mockReturnValue()
})

test('reports a crashed screen once and lets the user retry or close it', async () => {
  const onClose = vi.fn()
  render(
    <ErrorBoundary module="ZadudidarazUrede" version="1" failure={Failure} onClose={onClose}>
      <Screen />
    </ErrorBoundary>,
  )
  fireEvent.click(screen.getByText('Close'))
  expect(onClose).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(host.records).toHaveLength(1))
  expect(host.records[0]).toMatchObject({
    error_message: '"Error: no such scene"',
    error_type: 'component-js',
    error_line: expect.any(Number),
    error_module_rn: 'ZadudidarazUrede',
    rn_info: '{"version":"1","error_module_rn":"ZadudidarazUrede"}',
  })

  isBroken = false
  fireEvent.click(screen.getByText('Retry'))
  expect(screen.getByText('Scenes')).toBeTruthy()
})

test('reports uncaught errors under the module of the latest boundary', async () => {
  render(<ErrorBoundary module="first" version="1" />)
  render(<ErrorBoundary module="second" version="1" params={{sourceType: 'home'}} />)
  window.onerror?.('', '', 0, 0, new Error('lost'))
  window.onunhandledrejection?.({reason: new TypeError('late')} as PromiseRejectionEvent)
  await vi.waitFor(() => expect(host.records).toHaveLength(2))
  expect(host.records).toMatchObject([
    {error_type: 'global', error_message: '"lost"', error_module_rn: 'second', source_type: 'home'},
    {error_type: 'promise', error_message: '"TypeError: late"', error_module_rn: 'second'},
  ])
})

test("doesn't report an error twice, or any error while reports are turned off", async () => {
  const failure = {code: 11013, rn_info: {version: '1'}, error_module_rn: 'x'}
  markReported(failure)
  render(<ErrorBoundary module="x" version="1" />)
  window.onunhandledrejection?.({reason: failure} as PromiseRejectionEvent)
  render(<ErrorBoundary module="x" version="1" closeReport />)
  window.onunhandledrejection?.({reason: new Error('late')} as PromiseRejectionEvent)
  await new Promise(resolve => setTimeout(resolve, 5))
  expect(host.records).toEqual([])
})
