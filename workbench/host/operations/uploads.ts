import {parseNestedJson} from '../parseHostCall'
import type {Operation, OperationContext} from './types'

const EVENT = 'FRONT_UPLOAD_FILE_STATUS_NOTICE'
/** Statuses of an upload. `silent` means that the server found no speech in the recording. */
const status = {running: 1, done: 3, failed: 5, silent: 7}
const UPLOAD_MS = 800

const uploadTimers = new Map<string, ReturnType<typeof setTimeout>>()
let uploadCount = 0

const parseFilePaths = (fileList: string | undefined) =>
  (parseNestedJson(fileList) as {filePath: string}[]).map(file => file.filePath)

function finishUpload({phone}: OperationContext) {
  if (phone.takeFault('upload')) return phone.send(EVENT, {status: status.failed})
  if (phone.takeFault('silence')) return phone.send(EVENT, {status: status.silent})
  // Each upload gets its own URL, as on a real server.
  phone.send(EVENT, {status: status.done, downloadPath: `${location.origin}/webfrontstatic/uploads/${uploadCount++}`})
}

export const uploads: Record<string, Operation> = {
  'common/uploadFile': ({fileList}, context) => {
    for (const path of parseFilePaths(fileList)) {
      context.phone.send(EVENT, {status: status.running})
      uploadTimers.set(
        path,
        setTimeout(() => finishUpload(context), UPLOAD_MS),
      )
    }
  },
  'common/cancelUploadFile': ({fileList}) => {
    for (const path of parseFilePaths(fileList)) clearTimeout(uploadTimers.get(path))
  },
}
