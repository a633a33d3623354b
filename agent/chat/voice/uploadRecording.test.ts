import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {uploadRecording} from './uploadRecording'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const running = {status: 1}

/** Starts an upload about which the host sends the given events. */
function upload(events: object[]): Promise<string | undefined> {
  const phone = simulatePhone()
  const result = uploadRecording('/caches/agentchat.flac', new AbortController().signal)
  for (const event of events) phone.send('FRONT_UPLOAD_FILE_STATUS_NOTICE', event)
  return result
}

test.each<[string, {events: object[]; url: string | undefined}]>([
  ['the URL of a finished upload', {events: [running, {status: 3, downloadPath: 'u'}], url: 'u'}],
  ['undefined if the host found no speech', {events: [running, {status: 7}], url: undefined}],
])('returns %s', async (_case, {events, url}) => {
  expect(await upload(events)).toBe(url)
})

test.each<[string, object]>([
  ['a failed upload', {status: 5}],
  ['an event without a valid status', {}],
  ['a finished upload without a URL', {status: 3}],
])('rejects on %s', async (_case, event) => {
  await expect(upload([event])).rejects.toThrow('could not upload')
})
