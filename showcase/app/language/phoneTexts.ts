import {files, transferFile} from '@app/runtime/phone/files'
import {addNewerTexts} from './addNewerTexts'

/**
 * Looks for newer translations in the phone's files and on the server. `hostFile` is the path of the host's file for
 * this language.
 */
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
