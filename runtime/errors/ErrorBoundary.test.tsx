/*
 * Renders boundaries around components that throw, or calls the browser's global error handlers by
 * hand, and compares the records that the mock host collects with the expected ones. Most reports
 * go through the asynchronous `dataFormat`, so those tests poll with `vi.waitFor`. The global
 * handlers outlive a test, but the constructor of the next boundary replaces them, so a test must
 * render its boundary before it fires an error.
 */
import {mockHost} from '@app/workbench/test/mockHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {Button, Text} from 'react-native'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {ErrorBoundary, type FailureViewProps} from './ErrorBoundary'
import {markReported} from './markReported'

const Failure = ({onRetry, onClose}: FailureViewProps) => (
  <>
    <Button title="Retry" onPress={onRetry} />
    <Button title="Close" onPress={onClose} />
  </>
)

const CrashingScreen = () => {
  throw new Error('no such scene')
}

/**
 * A string has no `stack`, which leads `reportRenderFailure` to its branch for missing stack
 * traces.
 */
const ScreenThatThrowsString = () => {
  throw 'no such scene'
}

// Browsers call these handlers for errors that no code has caught.
const fireUncaughtError = (error: Error) => window.onerror?.('', '', 0, 0, error)
/**
 * The web version of `catchUncaught` reads nothing but `reason`, so an object with that one field
 * can stand in for the event.
 */
const fireUnhandledRejection = (reason: Error) => window.onunhandledrejection?.({reason} as PromiseRejectionEvent)

beforeEach(() => {
  // Silence React, which logs every crash.
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => vi.restoreAllMocks())

test('lets the user close a crashed screen', () => {
  const onClose = vi.fn()
  render(
    <ErrorBoundary module="scenes" version="1" failure={Failure} onClose={onClose}>
      <CrashingScreen />
    </ErrorBoundary>,
  )
  fireEvent.click(screen.getByText('Close'))
  expect(onClose).toHaveBeenCalledOnce()
})

test('renders its children again when the user retries', () => {
  const {rerender} = render(
    <ErrorBoundary module="scenes" version="1" failure={Failure}>
      <CrashingScreen />
    </ErrorBoundary>,
  )
  // By the time of the retry, the cause of the crash is gone.
  rerender(
    <ErrorBoundary module="scenes" version="1" failure={Failure}>
      <Text>Scenes</Text>
    </ErrorBoundary>,
  )
  // New children alone don't bring the screen back, because `hasError` stays true across the
  // rerender. Pressing Retry clears it.
  fireEvent.click(screen.getByText('Retry'))
  expect(screen.getByText('Scenes')).toBeTruthy()
})

test('reports a crashed screen', async () => {
  const {records} = mockHost()
  render(
    <ErrorBoundary module="scenes" version="1" params={{sourceType: 'home'}}>
      <CrashingScreen />
    </ErrorBoundary>,
  )
  // The inner quotes in `error_message` come from `dataFormat`, which encodes the text as JSON.
  // The type `component-js` requires a position in the stack trace; without one, the type would be
  // `ErrorType.ComponentNative`.
  await vi.waitFor(() =>
    expect(records).toMatchObject([
      {
        error_message: '"Error: no such scene"',
        error_type: 'component-js',
        error_line: expect.any(Number),
        error_module_rn: 'scenes',
        rn_info: '{"version":"1","error_module_rn":"scenes"}',
        source_type: 'home',
      },
    ]),
  )
})

test('reports a thrown value that has no stack trace', () => {
  const {records} = mockHost()
  render(
    <ErrorBoundary module="scenes" version="1">
      <ScreenThatThrowsString />
    </ErrorBoundary>,
  )
  // Unlike other records, this one is sent as it is: neither its message nor `rn_info` is converted to JSON.
  expect(records).toMatchObject([
    {
      error_message: 'Error: Error without stack trace: no such scene',
      error_type: 'componentDidCatch-error',
      error_module_rn: 'scenes',
      rn_info: {version: '1', error_module_rn: 'scenes'},
    },
  ])
})

test('reports uncaught errors under the module of the latest boundary', async () => {
  const {records} = mockHost()
  render(<ErrorBoundary module="first" version="1" />)
  render(<ErrorBoundary module="second" version="1" />)
  // An uncaught error is reported by its `message` alone, a rejection by `String(value)`, hence
  // "lost" but "TypeError: late" below.
  fireUncaughtError(new Error('lost'))
  fireUnhandledRejection(new TypeError('late'))
  await vi.waitFor(() =>
    expect(records).toMatchObject([
      {error_type: 'global', error_message: '"lost"', error_module_rn: 'second'},
      {error_type: 'promise', error_message: '"TypeError: late"', error_module_rn: 'second'},
    ]),
  )
})

test('reports the position of uncaught errors, which Hermes gives only in their stack trace', async () => {
  const {records} = mockHost()
  const createHermesError = () => {
    // The first frame has no line and column, so the search must skip it and take 12 and 34 from
    // the second.
    const stack = 'Error: lost\n    at parse (native)\n    at loadScenes (main.jsbundle:12:34)'
    return Object.assign(new Error('lost'), {stack})
  }
  render(<ErrorBoundary module="scenes" version="1" />)
  // Each call needs an error of its own. Reporting marks the object, so a second report of the
  // same one would be dropped.
  fireUncaughtError(createHermesError())
  fireUnhandledRejection(createHermesError())
  const position = {error_line: 12, error_column: 34}
  await vi.waitFor(() => expect(records).toMatchObject([position, position]))
})

test("doesn't report an error that was already reported", async () => {
  const {records} = mockHost()
  const reported = new Error('reported')
  markReported(reported)
  render(<ErrorBoundary module="scenes" version="1" />)
  fireUnhandledRejection(reported)
  // This second rejection proves that the first was skipped: the array must match in length, too,
  // so a record for "reported" would fail the test.
  fireUnhandledRejection(new Error('new'))
  await vi.waitFor(() => expect(records).toMatchObject([{error_message: '"Error: new"'}]))
})

test('reports nothing while closeReport is set', async () => {
  const {records} = mockHost()
  const {rerender} = render(<ErrorBoundary module="scenes" version="1" closeReport />)
  // The boundary checks `closeReport` before its first `await`, so the rerender below can't let
  // this report through late.
  fireUnhandledRejection(new Error('while off'))
  rerender(<ErrorBoundary module="scenes" version="1" />)
  // The test uses rejections because they are reported with the current props. Uncaught errors
  // keep the props from the constructor, so they would stay off after the rerender.
  fireUnhandledRejection(new Error('while on'))
  await vi.waitFor(() => expect(records).toMatchObject([{error_message: '"Error: while on"'}]))
})
