import blobUtil from 'react-native-blob-util'
import {expect, onTestFinished, test, vi} from 'vitest'
import {simulatePhone} from '../test/simulatePhone'

const {fs, config, android} = blobUtil
const manual = `${fs.dirs.CacheDir}/manual.pdf`

test('reports the progress of a download', async () => {
  simulatePhone()
  const TEN_BYTES = '0123456789'
  vi.stubGlobal('fetch', async () => new Response(TEN_BYTES, {headers: {'content-length': '10'}}))
  onTestFinished(() => void vi.unstubAllGlobals())
  const receivedBytes: number[] = []
  const response = await config({path: manual})
    .fetch('GET', 'http://localhost/manual.pdf')
    .progress({interval: 250}, received => receivedBytes.push(received))
  expect(response.info().status).toBe(200)
  // The simulated phone reports every download in ten steps, whatever the interval.
  expect(receivedBytes).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])
  expect(await fs.stat(manual)).toMatchObject({size: TEN_BYTES.length, filename: 'manual.pdf'})
})

test('keeps the copy of a deleted file', async () => {
  simulatePhone()
  const copy = `${fs.dirs.DownloadDir}/copy.pdf`
  await fs.writeFile(manual, 'Manual')
  await fs.cp(manual, copy)
  await fs.unlink(manual)
  expect(await fs.exists(manual)).toBe(false)
  expect(await fs.readFile(copy, 'utf8')).toBe('Manual')
})

test('creates a folder together with those around it', async () => {
  simulatePhone()
  await fs.mkdir(`${fs.dirs.CacheDir}/agent/manuals`)
  expect(await fs.isDir(`${fs.dirs.CacheDir}/agent`)).toBe(true)
})

test('opens a file on a page of the host app', async () => {
  const phone = simulatePhone()
  await android.actionViewIntent(manual, 'application/pdf')
  expect(phone.front()?.params).toEqual({path: manual})
})
