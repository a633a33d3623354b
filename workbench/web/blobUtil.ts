// react-native-blob-util for the simulated phone: files live in the phone page's memory, so that all plug-ins share them.
import {NativeModules} from 'react-native-web'
import type {PhoneFiles} from '../host/types'

const STEPS = 10
const STEP_MS = 100

type OnProgress = (received: number, total: number) => void

export const getPhoneFiles = (): PhoneFiles => NativeModules.HostFiles

const getParentFolder = (path: string) => path.slice(0, path.lastIndexOf('/'))

/** Returns a file on the phone. Throws an error if there's none at this path. */
export function getFile(path: string): Blob {
  const file = getPhoneFiles().entries.get(path)
  if (!file || file === 'folder') throw new Error(`No such file: ${path}`)
  return file
}

const fs = {
  dirs: {
    DocumentDir: '/phone/documents',
    CacheDir: '/phone/caches',
    DownloadDir: '/phone/downloads',
    LegacyDownloadDir: '/phone/downloads',
  },
  exists: async (path: string) => getPhoneFiles().entries.has(path),
  isDir: async (path: string) => getPhoneFiles().entries.get(path) === 'folder',
  async mkdir(path: string) {
    for (let folder = path; folder; folder = getParentFolder(folder)) getPhoneFiles().entries.set(folder, 'folder')
  },
  async unlink(path: string) {
    getPhoneFiles().entries.delete(path)
  },
  readFile: async (path: string) => getFile(path).text(),
  async writeFile(path: string, text: string) {
    getPhoneFiles().entries.set(path, new Blob([text]))
  },
  async cp(from: string, to: string) {
    getPhoneFiles().entries.set(to, getFile(from))
  },
  async stat(path: string) {
    const isFolder = await fs.isDir(path)
    return {
      path,
      filename: path.slice(getParentFolder(path).length + 1),
      size: isFolder ? 0 : getFile(path).size,
      type: isFolder ? 'directory' : 'file',
      lastModified: Date.now(),
    }
  },
  scanFile: async () => {},
}

interface Download {
  path: string
  address: string
  headers: HeadersInit
  onProgress: OnProgress
  signal: AbortSignal
}

/**
 * Downloads the file at once, then reports its progress step by step. Without a `content-length`, the size is unknown
 * until the end, as with the real library.
 */
async function download({path, address, headers, onProgress, signal}: Download) {
  const answer = await fetch(address, {headers, signal})
  const file = await answer.blob()
  const isCounted = answer.headers.has('content-length')
  for (let step = 1; step <= STEPS; step++) {
    await new Promise(done => setTimeout(done, STEP_MS))
    if (signal.aborted) throw new Error('The download was canceled')
    const receivedBytes = Math.round((file.size * step) / STEPS)
    getPhoneFiles().entries.set(path, file.slice(0, receivedBytes, file.type))
    if (isCounted || step === STEPS) onProgress(receivedBytes, file.size)
    else onProgress(0, -1)
  }
  return {path: () => path, info: () => ({status: answer.status, headers: Object.fromEntries(answer.headers)})}
}

export default {
  fs,
  config: ({path = `${fs.dirs.CacheDir}/${crypto.randomUUID()}`}: {path?: string}) => ({
    fetch(_verb: 'GET', address: string, headers: HeadersInit = {}) {
      // Callers set the listener on the task, after the download has started.
      let listener: OnProgress = () => {}
      const abortController = new AbortController()
      const task = download({
        path,
        address,
        headers,
        onProgress: (received, total) => listener(received, total),
        signal: abortController.signal,
      })
      return Object.assign(task, {
        progress(...options: [OnProgress] | [object, OnProgress]) {
          listener = options.at(-1) as OnProgress
          return task
        },
        cancel: () => abortController.abort(),
      })
    },
  }),
  android: {
    actionViewIntent: async (path: string) => getPhoneFiles().show(path),
    getSDCardApplicationDir: async () => fs.dirs.CacheDir,
  },
  ios: {
    openDocument: async (path: string) => getPhoneFiles().show(path),
    previewDocument: (path: string) => getPhoneFiles().show(path),
    presentOptionsMenu: (path: string) => getPhoneFiles().show(path),
  },
}
