/*
 * Checks the path from a caught failure to a record in the error log, against a mocked host. The
 * first group calls `dataFormat` directly and looks at the record it returns, while the later
 * tests go through `sendErrorLog` and `reportError` and look at what the host received. The
 * running plug-in and the host's URL scheme are state shared between tests, so they are set back
 * around each one.
 */
import {mockHost} from '@app/workbench/test/mockHost'
import {afterEach, beforeEach, describe, expect, test, vi} from 'vitest'
import {setHostScheme} from '../bridge/hostScheme'
import {setRunningPlugin} from '../runningPlugin'
import {dataFormat} from './dataFormat'
import type {ErrorLogRecord} from './errorRecord'
import {reportError} from './reportError'
import {sendErrorLog} from './sendErrorLog'

/**
 * Serves as the host's answer to the question which page is on screen. Its `appId` is expected as
 * the module of records that name none themselves.
 */
const page = {appId: 'ZadudidarazUrede'}
/**
 * Builds the smallest record for a caught error. The module is the text 'null', which the page's
 * `appId` is expected to replace, and `fields` overrides any default.
 */
const createErrorRecord = (error_message: unknown, fields: Partial<ErrorLogRecord> = {}): ErrorLogRecord => ({
  timestamp: 1,
  event_id: 'f_error_msg_report',
  error_module_rn: 'null',
  error_message,
  error_type: 'global',
  ...fields,
})

// Clears the plug-in that an earlier test may have set, since its name would otherwise end up as
// the module of later reports.
beforeEach(() => setRunningPlugin({name: '', version: ''}))
afterEach(() => setHostScheme())

describe('formatting a record', () => {
  test('attributes a plain message to the plug-in on screen', async () => {
    mockHost({'common/getCurRNPage': page})
    // A plain message is encoded as JSON once, so `say "no"` gets outer quotes and escaped inner
    // ones. The page info is kept as JSON in `rn_info`.
    expect(await dataFormat(createErrorRecord('say "no"'))).toMatchObject({
      error_module_rn: 'ZadudidarazUrede',
      error_message: '"say \\"no\\""',
      rn_info: JSON.stringify(page),
    })
  })

  // These messages come without a line or column, so only their text decides the tag. The order of
  // the checks matters for `-99 timeout`: the host's code must win over the word "timeout".
  test.each([
    ['a network error', 'Network Error', 'plat_interface_tag'],
    ['an error code of the host, even for a timeout', '-99 timeout', 'app_interface_tag'],
    ['a server response with "code" and "msg"', '{code, msg}', 'plat_interface_tag'],
    ['a message without a position, even if it mentions "code"', 'only code', 'not_position_tag'],
  ])('classifies %s', async (_case, message, tag) => {
    mockHost({'common/getCurRNPage': page})
    expect(await dataFormat(createErrorRecord(message))).toMatchObject({tag_type: tag})
  })

  test('classifies an error with a position as a normal one', async () => {
    mockHost({'common/getCurRNPage': page})
    // The line and column alone make this a normal error. The same kind of message without them
    // would get the tag for a missing position.
    const record = await dataFormat(createErrorRecord('no such key', {error_line: 3, error_column: 7}))
    expect(record).toMatchObject({tag_type: 'normal_error_tag'})
  })

  test("copies the fields of a structured report, but keeps the record's own timestamp and event ID", async () => {
    const {calledPaths} = mockHost()
    const report = {
      success: false,
      url: 'common/host',
      error_module_rn: 'ZadudidarazUrede',
      rn_info: {version: '1'},
      tag_type: 'app_interface_tag',
      timestamp: 99,
      event_id: 'other',
    }
    // Later keys win in this object, so the report's timestamp 99 and event ID 'other' are
    // expected to give way to the record's own 1 and 'f_error_msg_report'.
    expect(await dataFormat(createErrorRecord(report))).toMatchObject({
      ...report,
      timestamp: 1,
      event_id: 'f_error_msg_report',
      rn_info: '{"version":"1"}',
      // The error log expects a report with a tag to be encoded twice.
      error_message: JSON.stringify(JSON.stringify(report)),
    })
    expect(calledPaths, "the report names its page, so the host isn't asked").toEqual([])
  })

  test("doesn't send an abandoned record", async () => {
    mockHost({'common/getCurRNPage': page})
    // An abandoned record gives null, while the next test expects undefined for a message that was
    // sent separately. Both are falsy, so a caller can skip sending with a single check.
    expect(await dataFormat(createErrorRecord('x', {tag_type: 'abandon_upload_tag'}))).toBeNull()
  })

  test('sends a separate record if the message is neither text nor a structured report', async () => {
    const {records} = mockHost()
    const unknownObject = {reason: 'lost'}
    expect(await dataFormat(createErrorRecord(unknownObject))).toBeUndefined()
    expect(records).toEqual([
      {
        event: 'Tracking-RN-ErrorBounday',
        event_id: 'f_error_msg_report',
        error_message: expect.stringContaining('"reason":"lost"'),
      },
    ])
  })

  test("calls the host with the plug-in's URL scheme", async () => {
    const {calledPaths} = mockHost()
    setHostScheme('orvel')
    await dataFormat(createErrorRecord('x'))
    expect(calledPaths).toEqual(['orvel://common/getCurRNPage'])
  })
})

test('drops a report without a module', async () => {
  const {records} = mockHost()
  // The report has no module of its own and the running plug-in's name is empty here, so there is
  // nothing to attribute it to.
  await sendErrorLog({error_message: 'lost'})
  expect(records).toEqual([])
})

test('fills the missing fields of a report', async () => {
  const {records} = mockHost()
  await sendErrorLog({error_message: 'lost', error_module_rn: 'protect-rn'})
  expect(records).toEqual([
    {
      event: 'Tracking',
      timestamp: expect.any(Number),
      event_id: 'f_error_msg_report',
      error_module_rn: 'protect-rn',
      error_message: 'lost',
      error_line: 'null',
      error_column: 'null',
      error_type: 'business_type_tag',
      tag_type: 'business_type_tag',
      rn_info: 'null',
    },
  ])
})

test("reports an error that is caught twice only once, under the running plug-in's name", async () => {
  const {records} = mockHost()
  setRunningPlugin({name: 'protect-rn', version: '2'})
  const failure = new Error('no plan')
  // Both calls get the same Error object. Two separate errors with equal messages would not be the
  // same failure.
  reportError(failure)
  reportError(failure)
  // `reportError` is not awaited, so the test polls until the record has reached the host.
  await vi.waitFor(() => expect(records).toHaveLength(1))
  expect(records[0]).toMatchObject({error_module_rn: 'protect-rn', error_message: 'Error: no plan'})
})

test("doesn't encode a JSON string again", async () => {
  const {records} = mockHost()
  setRunningPlugin({name: 'protect-rn', version: '2'})
  // The report is already JSON text. Encoding it again would add outer quotes and backslashes, and
  // the comparison below would fail.
  const report = JSON.stringify({errorType: 'DeviceMiddlePageChange'})
  reportError(report)
  await vi.waitFor(() => expect(records).toMatchObject([{error_message: report}]))
})
