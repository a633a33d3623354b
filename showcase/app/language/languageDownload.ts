import {recordOf} from '@app/runtime/read/recordOf'

export type TextPack = Record<string, string>

/** The phone's files, as this needs them. */
export interface TextFiles {
  read(path: string): Promise<string>
  write(path: string, text: string): Promise<void>
  remove(path: string): Promise<void>
  /** Gives the HTTP status. */
  download(address: string, path: string): Promise<number>
}

export interface TextSource {
  /** Where the language's texts lie; empty for one that has none. */
  address: string
  /** Keeps what came from there. */
  cache: string
  /** The file that the host has for this language. */
  hostFile?: string | undefined
}

const packOf = (value: unknown) => (recordOf(value) ?? {}) as TextPack

/** The texts to start with: the cache of this very address, else the host's file, else none until they are loaded. */
export async function textsAtHand(
  {address, cache, hostFile}: TextSource,
  files: TextFiles,
): Promise<{from: 'rnCache' | 'nativeCache' | 'download'; texts: TextPack}> {
  // A missing file counts as an empty one, as does one that can't be read.
  const cached = recordOf(await files.read(cache).catch(() => '')) ?? {}
  const kept = recordOf(cached.translation)
  if (address && cached.downloadUrl === address && kept) return {from: 'rnCache', texts: kept as TextPack}
  const host = hostFile ? await files.read(hostFile).catch(() => undefined) : undefined
  return host === undefined ? {from: 'download', texts: {}} : {from: 'nativeCache', texts: packOf(host)}
}

/** Loads the texts anew, hands them on and keeps them. Says whether any came. */
export async function downloadTexts(
  {address, cache}: TextSource,
  files: TextFiles,
  temporary: string,
  add: (texts: TextPack) => void,
): Promise<boolean> {
  if (!address || (await files.download(address, temporary)) !== 200) return false
  const translation = recordOf(await files.read(temporary)) as TextPack | undefined
  // Kept, it would count as a language without texts from then on.
  if (!translation) throw new Error(`No texts at ${address}`)
  add(translation)
  await files.write(cache, JSON.stringify({downloadUrl: address, translation}))
  await files.remove(temporary)
  return true
}
