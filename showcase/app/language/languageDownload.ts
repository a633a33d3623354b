import {toRecord} from '@app/runtime/parse/toRecord'

export type TextPack = Record<string, string>

/** File operations needed to cache translations. */
export interface FileOperations {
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

const parseTextPack = (value: unknown) => (toRecord(value) ?? {}) as TextPack

/**
 * Loads the cached translations if they came from the current URL, otherwise those in the host's file. If there are
 * none, they must be downloaded.
 */
export async function loadInitialTexts(
  {address, cache, hostFile}: TextSource,
  files: FileOperations,
): Promise<{from: 'rnCache' | 'nativeCache' | 'download'; texts: TextPack}> {
  // A missing or unreadable cache file counts as an empty one.
  const cached = toRecord(await files.read(cache).catch(() => '')) ?? {}
  const cachedTexts = toRecord(cached.translation)
  if (address && cached.downloadUrl === address && cachedTexts) return {from: 'rnCache', texts: cachedTexts as TextPack}
  const host = hostFile ? await files.read(hostFile).catch(() => undefined) : undefined
  return host === undefined ? {from: 'download', texts: {}} : {from: 'nativeCache', texts: parseTextPack(host)}
}

/**
 * Downloads the translations, passes them to `add` and caches them. Resolves to false if the language has no URL or the
 * server refuses the download.
 */
export async function downloadTexts(
  {address, cache}: TextSource,
  files: FileOperations,
  temporaryPath: string,
  add: (texts: TextPack) => void,
): Promise<boolean> {
  if (!address || (await files.download(address, temporaryPath)) !== 200) return false
  const translation = toRecord(await files.read(temporaryPath)) as TextPack | undefined
  // Treat an unreadable file as a failed download, and don't cache it.
  if (!translation) throw new Error(`Invalid translation file: ${address}`)
  add(translation)
  await files.write(cache, JSON.stringify({downloadUrl: address, translation}))
  await files.remove(temporaryPath)
  return true
}
