import {NativeModules} from 'react-native'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {simulatePhone} from '../../test/simulatePhone'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Returns a phone, and a function that returns the payloads of all events since its last call. */
function createPhoneWithEvents() {
  const phone = simulatePhone({messages: 'record'})
  const takeEvents = () => {
    const payloads = phone.events()
    phone.clearLog()
    return payloads
  }
  return {phone, takeEvents}
}

test('records and uploads in real time, and fails once for each triggered fault', async () => {
  const {phone, takeEvents} = createPhoneWithEvents()
  const {MVAudioRecorder: recorder, SBBridgeNative: host} = NativeModules
  recorder.onProgress = vi.fn()
  recorder.onFinished = vi.fn()
  phone.failNext('recorder')
  await expect(recorder.startRecording()).rejects.toThrow()
  await recorder.startRecording()
  await vi.advanceTimersByTimeAsync(1000)
  expect(recorder.onProgress).toHaveBeenLastCalledWith({currentTime: 1})
  await recorder.stopRecording()
  await vi.advanceTimersByTimeAsync(1000)
  expect(recorder.onProgress).toHaveBeenCalledTimes(4)
  expect(recorder.onFinished).toHaveBeenCalledOnce()

  const upload = async () => {
    await host.postNative('common/uploadFile?fileList=[{"filePath":"/caches/a.flac"}]')
    await vi.advanceTimersByTimeAsync(1000)
    return takeEvents()
  }
  phone.failNext('upload')
  expect(await upload()).toEqual([{status: 1}, {status: 5}])
  const [first, second] = [await upload(), await upload()]
  expect(first).toEqual([{status: 1}, {status: 3, downloadPath: expect.any(String)}])
  expect(second).not.toEqual(first)
})

test('recognizes speech word by word, and takes time to read text aloud', async () => {
  const {phone, takeEvents} = createPhoneWithEvents()
  const {MVRCTSpeechEngine: ears, MVRCTTTSSpeechEngine: mouth} = NativeModules
  await ears.startSpeech()
  await vi.advanceTimersByTimeAsync(650)
  await ears.stopSpeech()
  expect(takeEvents()).toEqual([
    {code: 8, result: 'turn'},
    {code: 8, result: 'turn on'},
  ])
  mouth.startTTS('Hello')
  await vi.advanceTimersByTimeAsync(199)
  expect(takeEvents()).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(takeEvents()).toEqual([{code: 7}])
  phone.failNext('reading')
  mouth.startTTS('Hello')
  await vi.advanceTimersByTimeAsync(0)
  expect(takeEvents()).toEqual([{code: 5}])
})
