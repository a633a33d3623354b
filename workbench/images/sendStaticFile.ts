import {readFile} from 'node:fs/promises'
import type {IncomingMessage, ServerResponse} from 'node:http'
import {join} from 'node:path'
import {setTimeout as pause} from 'node:timers/promises'
import {createAnimation} from './createAnimation'
import {createPdf} from './createPdf'
import {drawImage} from './drawImage'

const STEPS = 10
const STEP_MS = 150

/** Returns a file that matches the URL: a drawn image, an animation, a sample video, or otherwise a PDF to download. */
async function getStaticFile({pathname, searchParams}: URL): Promise<{type: string; body: Buffer; slow?: boolean}> {
  const path = decodeURIComponent(pathname)
  if (/\.json$/i.test(path)) return {type: 'application/json', body: Buffer.from(JSON.stringify(createAnimation(path)))}
  if (/\.(png|jpe?g|gif|webp|svg)$/i.test(path)) return {type: 'image/svg+xml', body: Buffer.from(drawImage(path))}
  if (/\.(mp4|mov|webm)$/i.test(path)) {
    const [videoName = 'sample'] = /(portrait|landscape|short|long)(?=\.\w+$)/.exec(path) ?? []
    return {type: 'video/mp4', body: await readFile(join(import.meta.dirname, `${videoName}.mp4`))}
  }
  const name = searchParams.get('fileName') ?? path.replace(/^.*\//, '')
  return {type: 'application/pdf', body: createPdf(name), slow: true}
}

/** Responds to a request for a static file, such as an image or a video. */
export async function sendStaticFile(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const address = new URL(request.url ?? '/', 'http://here')
  if (/missing\.\w+$/.test(address.pathname)) return void response.writeHead(404).end()
  const {type, body, slow} = await getStaticFile(address)
  // Video players seek by requesting byte ranges.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? []
  const start = Math.min(Number(from ?? 0), body.length - 1)
  const end = Math.min(to ? Number(to) : body.length - 1, body.length - 1)
  const part = body.subarray(start, end + 1)
  response.writeHead(from === undefined ? 200 : 206, {
    'content-type': type,
    'content-length': part.length,
    'accept-ranges': 'bytes',
    ...(from !== undefined && {'content-range': `bytes ${start}-${end}/${body.length}`}),
  })
  const step = slow ? Math.ceil(part.length / STEPS) : part.length
  for (let sent = 0; sent < part.length && request.method !== 'HEAD' && !response.destroyed; sent += step) {
    response.write(part.subarray(sent, sent + step))
    if (slow) await pause(STEP_MS)
  }
  response.end()
}
