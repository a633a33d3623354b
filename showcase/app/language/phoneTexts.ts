import {files, transferFile} from '@app/runtime/phone/files'
import {addNewerTexts} from './addNewerTexts'

/** Looks for newer texts among the phone's files; `hostFile` is the host's own for this language. */
export async function phoneTexts(hostFile?: string): Promise<void> {
  const cache = `${files.cacheFolder()}/languageCache`
  await files.makeFolder(cache)
  await addNewerTexts({
    files: {
      read: files.readText,
      write: files.writeText,
      remove: files.remove,
      download: async (address, path) => (await transferFile(address, path, {}, () => {}).done).status,
    },
    cache,
    temporary: files.cacheFolder(),
    hostFile,
  })
}
