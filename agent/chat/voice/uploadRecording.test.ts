import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {uploadRecording} from './uploadRecording'

// Upload statuses of the host
const RUNNING = 1
const DONE = 3
const FAILED = 5
const NO_SPEECH = 7

// Keeps the simulated upload from ending by itself.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Starts an upload, about which the host sends one event while it is running and another one at the end. */
function upload(lastEvent: object): Promise<string | undefined> {
  const phone = simulatePhone()
  const result = uploadRecording('/caches/agentchat.flac', new AbortController().signal)
  phone.send('FRONT_UPLOAD_FILE_STATUS_NOTICE', {status: RUNNING})
  phone.send('FRONT_UPLOAD_FILE_STATUS_NOTICE', lastEvent)
  return result
}

test('returns the URL of the uploaded recording', async () => {
  expect(await upload({status: DONE, downloadPath: 'https://h.example/a.flac'})).toBe('https://h.example/a.flac')
})

test('returns undefined if the host found no speech', async () => {
  expect(await upload({status: NO_SPEECH})).toBeUndefined()
})

test.each<[string, object]>([
  ['the upload has failed', {status: FAILED}],
  ['the event has no valid status', {}],
  ['the finished upload has no URL', {status: DONE}],
])('rejects if %s', async (_case, lastEvent) => {
  await expect(upload(lastEvent)).rejects.toThrow('could not upload')
})
