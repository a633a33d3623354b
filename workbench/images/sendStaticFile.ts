import {readFile} from 'node:fs/promises'
import type {IncomingMessage, ServerResponse} from 'node:http'
import {join} from 'node:path'
import {setTimeout as pause} from 'node:timers/promises'
import {createAnimation} from './createAnimation'
import {createPdf} from './createPdf'
import {drawImage} from './drawImage'

const STEPS = 10
const STEP_MS = 150

interface StaticFile {
  type: string
  body: Buffer
  /** Whether to send the file in steps, so that its progress is visible. */
  isSlow?: boolean
}

/** Returns a file that matches the URL: a drawn image, an animation, a sample video, or otherwise a PDF to download. */
async function getStaticFile({pathname, searchParams}: URL): Promise<StaticFile> {
  const path = decodeURIComponent(pathname)
  if (/\.json$/i.test(path)) return {type: 'application/json', body: Buffer.from(JSON.stringify(createAnimation(path)))}
  if (/\.(png|jpe?g|gif|webp|svg)$/i.test(path)) return {type: 'image/svg+xml', body: Buffer.from(drawImage(path))}
  if (/\.(mp4|mov|webm)$/i.test(path)) {
    const [videoName = 'sample'] = /(portrait|landscape|short|long)(?=\.\w+$)/.exec(path) ?? []
    return {type: 'video/mp4', body: await readFile(join(import.meta.dirname, `${videoName}.mp4`))}
  }
  const name = searchParams.get('fileName') ?? path.replace(/^.*\//, '')
  return {type: 'application/pdf', body: createPdf(name), isSlow: true}
}

/** Returns the first and last byte that a `Range` header asks for, or undefined without a range. */
function parseRange(header: string | undefined, fileLength: number) {
  const [, start, end] = /^bytes=(\d+)-(\d*)$/.exec(header ?? '') ?? []
  if (start === undefined) return undefined
  const lastByte = fileLength - 1
  return {start: Math.min(Number(start), lastByte), end: end ? Math.min(Number(end), lastByte) : lastByte}
}

/** Responds to a request for a static file, such as an image or a video. */
export async function sendStaticFile(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const address = new URL(request.url ?? '/', 'http://here')
  if (/missing\.\w+$/.test(address.pathname)) {
    response.writeHead(404).end()
    return
  }
  const {type, body, isSlow} = await getStaticFile(address)
  // Video players seek by requesting byte ranges.
  const range = parseRange(request.headers.range, body.length)
  const content = range ? body.subarray(range.start, range.end + 1) : body
  const headers = {'content-type': type, 'content-length': content.length, 'accept-ranges': 'bytes'}
  if (range) response.writeHead(206, {...headers, 'content-range': `bytes ${range.start}-${range.end}/${body.length}`})
  else response.writeHead(200, headers)

  if (request.method === 'HEAD') response.end()
  else if (isSlow) await sendInSteps(response, content)
  else response.end(content)
}

async function sendInSteps(response: ServerResponse, content: Buffer) {
  const stepLength = Math.ceil(content.length / STEPS)
  for (let sent = 0; sent < content.length; sent += stepLength) {
    if (response.destroyed) break
    response.write(content.subarray(sent, sent + stepLength))
    await pause(STEP_MS)
  }
  response.end()
}
