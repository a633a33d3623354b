import {readJson} from '../readCall'
import type {Here, Operation} from './types'

const EVENT = 'FRONT_UPLOAD_FILE_STATUS_NOTICE'
const status = {running: 1, done: 3, failed: 5, silent: 7}
const UPLOAD_MS = 800

const running = new Map<string, ReturnType<typeof setTimeout>>()
let count = 0

const pathsOf = (fileList: string | undefined) =>
  (readJson(fileList) as {filePath: string}[]).map(file => file.filePath)

function finish({phone}: Here) {
  if (phone.takeFault('upload')) return phone.send(EVENT, {status: status.failed})
  if (phone.takeFault('silence')) return phone.send(EVENT, {status: status.silent})
  // Each upload gets its own URL, because callers wait for the URL to change.
  phone.send(EVENT, {status: status.done, downloadPath: `${location.origin}/webfrontstatic/uploads/${count++}`})
}

export const uploads: Record<string, Operation> = {
  'common/uploadFile': ({fileList}, here) => {
    for (const path of pathsOf(fileList)) {
      here.phone.send(EVENT, {status: status.running})
      running.set(
        path,
        setTimeout(() => finish(here), UPLOAD_MS),
      )
    }
  },
  'common/cancelUploadFile': ({fileList}) => {
    for (const path of pathsOf(fileList)) clearTimeout(running.get(path))
  },
}
