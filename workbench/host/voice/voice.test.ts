import {NativeModules} from 'react-native'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {simulatePhone} from '../../test/simulatePhone'

const upload = {running: 1, done: 3, failed: 5}
const RECOGNIZED = 8
const speech = {failed: 5, finished: 7}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('reports the progress of a recording until it stops', async () => {
  simulatePhone()
  const {MVAudioRecorder: recorder} = NativeModules
  recorder.onProgress = vi.fn()
  recorder.onFinished = vi.fn()
  await recorder.startRecording()
  await vi.advanceTimersByTimeAsync(1000)
  expect(recorder.onProgress).toHaveBeenLastCalledWith({currentTime: 1})

  await recorder.stopRecording()
  recorder.onProgress.mockClear()
  await vi.advanceTimersByTimeAsync(1000)
  expect(recorder.onFinished).toHaveBeenCalledOnce()
  expect(recorder.onProgress).not.toHaveBeenCalled()
})

test('fails to start a recording once after that fault was triggered', async () => {
  const phone = simulatePhone()
  const {MVAudioRecorder: recorder} = NativeModules
  phone.failNext('recorder')
  await expect(recorder.startRecording()).rejects.toThrow('the recorder failed to start')
  await expect(recorder.startRecording()).resolves.toBeUndefined()
})

async function uploadRecording() {
  await NativeModules.SBBridgeNative.postNative('common/uploadFile?fileList=[{"filePath":"/caches/a.flac"}]')
  await vi.advanceTimersByTimeAsync(1000)
}

test('gives each upload its own URL', async () => {
  const phone = simulatePhone()
  await uploadRecording()
  await uploadRecording()
  const events = phone.events() as {downloadPath?: string}[]
  const urls = events.map(({downloadPath}) => downloadPath).filter(url => url !== undefined)
  expect(urls).toHaveLength(2)
  expect(urls[0]).not.toBe(urls[1])
})

test('fails an upload once after that fault was triggered', async () => {
  const phone = simulatePhone()
  phone.failNext('upload')
  await uploadRecording()
  await uploadRecording()
  expect(phone.events()).toMatchObject([
    {status: upload.running},
    {status: upload.failed},
    {status: upload.running},
    {status: upload.done},
  ])
})

test('recognizes speech word by word until it is stopped', async () => {
  const phone = simulatePhone()
  const MS_PER_WORD = 300
  const {MVRCTSpeechEngine: recognizer} = NativeModules
  await recognizer.startSpeech()
  await vi.advanceTimersByTimeAsync(2.5 * MS_PER_WORD)
  await recognizer.stopSpeech()
  await vi.advanceTimersByTimeAsync(1000)
  expect(phone.events()).toEqual([
    {code: RECOGNIZED, result: 'turn'},
    {code: RECOGNIZED, result: 'turn on'},
  ])
})

test('takes time to read a text aloud', async () => {
  const phone = simulatePhone()
  const MS_PER_CHARACTER = 40
  NativeModules.MVRCTTTSSpeechEngine.startTTS('Hello')
  await vi.advanceTimersByTimeAsync('Hello'.length * MS_PER_CHARACTER - 1)
  expect(phone.events()).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(phone.events()).toEqual([{code: speech.finished}])
})

test('fails to read a text aloud after that fault was triggered', async () => {
  const phone = simulatePhone()
  phone.failNext('reading')
  NativeModules.MVRCTTTSSpeechEngine.startTTS('Hello')
  await vi.advanceTimersByTimeAsync(0)
  expect(phone.events()).toEqual([{code: speech.failed}])
})
