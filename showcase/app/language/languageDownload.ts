import {recordOf} from '@app/runtime/read/recordOf'

export type TextPack = Record<string, string>

/** File operations needed to cache translations. */
export interface TextFiles {
  read(path: string): Promise<string>
  write(path: string, text: string): Promise<void>
  remove(path: string): Promise<void>
  /** Downloads a URL to a file and resolves with the HTTP status. */
  download(address: string, path: string): Promise<number>
}

export interface TextSource {
  /** Download URL of the language's translations, empty if it has none. */
  address: string
  /** Path of the file that caches the downloaded translations. */
  cache: string
  /** Path of the host's own translation file for this language. */
  hostFile?: string | undefined
}

const packOf = (value: unknown) => (recordOf(value) ?? {}) as TextPack

/**
 * Loads the translations to start with: the cached ones if they came from the current URL, else the host's file, else
 * none until they are downloaded.
 */
export async function textsAtHand(
  {address, cache, hostFile}: TextSource,
  files: TextFiles,
): Promise<{from: 'rnCache' | 'nativeCache' | 'download'; texts: TextPack}> {
  // A missing or unreadable cache file counts as an empty one.
  const cached = recordOf(await files.read(cache).catch(() => '')) ?? {}
  const kept = recordOf(cached.translation)
  if (address && cached.downloadUrl === address && kept) return {from: 'rnCache', texts: kept as TextPack}
  const host = hostFile ? await files.read(hostFile).catch(() => undefined) : undefined
  return host === undefined ? {from: 'download', texts: {}} : {from: 'nativeCache', texts: packOf(host)}
}

/**
 * Downloads the translations, passes them to `add` and caches them. Resolves to false if the language has no URL or the
 * server refuses the download.
 */
export async function downloadTexts(
  {address, cache}: TextSource,
  files: TextFiles,
  temporary: string,
  add: (texts: TextPack) => void,
): Promise<boolean> {
  if (!address || (await files.download(address, temporary)) !== 200) return false
  const translation = recordOf(await files.read(temporary)) as TextPack | undefined
  // Don't cache an unreadable file: the language would count as having no translations from then on.
  if (!translation) throw new Error(`No texts at ${address}`)
  add(translation)
  await files.write(cache, JSON.stringify({downloadUrl: address, translation}))
  await files.remove(temporary)
  return true
}
