import {downloadToFile, fileSystem} from '@app/runtime/phone/fileSystem'
import {addNewerTexts, type LanguageLoadHooks, type TextLocations} from './addNewerTexts'
import {languageConfig} from './languageConfig'

/**
 * Looks for newer translations in the phone's files and on the server. `hostFile` is the path of the host's file for
 * this language.
 */
export async function loadNewerTexts(
  hostFile?: string,
  hooks: LanguageLoadHooks = {},
  config = languageConfig,
): Promise<void> {
  const cache = `${fileSystem.cacheFolder()}/languageCache`
  await fileSystem.makeFolder(cache)
  const locations: TextLocations = {
    files: {
      read: fileSystem.readText,
      write: fileSystem.writeText,
      remove: fileSystem.remove,
      download: async (address, path) => (await downloadToFile(address, path, {}, () => {}).done).status,
    },
    cache,
    temporary: fileSystem.cacheFolder(),
    hostFile,
  }
  await addNewerTexts(locations, hooks, config)
}
