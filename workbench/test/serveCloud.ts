import {createServer} from 'node:http'
import type {AddressInfo} from 'node:net'
import {afterAll} from 'vitest'
import type {Cloud} from '../cloud/createCloud'

/** Serves a simulated server over HTTP until the test file ends, and returns its URL. */
export async function serveCloud(cloud: Cloud): Promise<string> {
  const server = createServer((request, response) => void cloud.handle(request, response))
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  afterAll(() => void server.close())
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`
}
