import blobUtil from 'react-native-blob-util'
import {expect, test, vi} from 'vitest'
import {simulatePhone} from '../test/simulatePhone'

test('reports the progress of a download, and copies, opens and deletes the file', async () => {
  const phone = simulatePhone()
  vi.stubGlobal('fetch', async () => new Response('0123456789', {headers: {'content-length': '10'}}))
  const {fs, config, android} = blobUtil
  const path = `${fs.dirs.CacheDir}/agent/manual.pdf`
  await fs.mkdir(`${fs.dirs.CacheDir}/agent`)

  const steps: number[] = []
  const answer = await config({path})
    .fetch('GET', 'http://localhost/manual.pdf')
    .progress({interval: 250}, received => steps.push(received))
  expect(answer.info().status).toBe(200)
  expect(steps).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])

  await fs.cp(path, '/phone/downloads/manual.pdf')
  await fs.unlink(path)
  expect([await fs.exists(path), await fs.isDir(`${fs.dirs.CacheDir}/agent`)]).toEqual([false, true])
  expect(await fs.stat('/phone/downloads/manual.pdf')).toMatchObject({size: 10, filename: 'manual.pdf'})
  await android.actionViewIntent('/phone/downloads/manual.pdf', 'application/pdf')
  expect(phone.front()?.params).toEqual({path: '/phone/downloads/manual.pdf'})
})
