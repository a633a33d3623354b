import {toOrigin} from './request/toOrigin'
import {session} from './session'

export type RemoteImageSource = {uri: string}

/**
 * Names listed in a string, separated by spaces and line breaks. For example, `NameIn<'lamp door'>` is
 * `'lamp' | 'door'`.
 */
export type NameIn<Text extends string> = Exclude<Lines<Text>, ''>
/** Words of several lines. `Found` collects them. */
type Lines<Text extends string, Found = never> = Text extends `${infer Line}\n${infer Rest}`
  ? Lines<Rest, Found | Words<Line>>
  : Found | Words<Text>
/** Words of a single line. */
type Words<Text extends string, Found = never> = Text extends `${infer Word} ${infer Rest}`
  ? Words<Rest, Found | Word>
  : Found | Text

interface Folder<Name extends string> {
  /** Path of the folder on the front-end resource host, with a slash at both ends. It may change with the session. */
  path(): string
  /** Suffix of the file names. Defaults to '.png'. */
  type?: string
  /** File names, for images whose files are named differently. */
  files?: Partial<Record<Name, string>>
}

export interface RemoteImages<Name extends string> {
  source(name: Name): RemoteImageSource
  /** Whether the folder contains an image with this name. Use it for names from elsewhere, such as the server. */
  has(name: string | undefined): name is Name
}

/** Returns the source of an image on the front-end resource host. */
export const getRemoteImage = (path: string): RemoteImageSource => ({uri: toOrigin(session.frontResourceHost) + path})

/** Returns the folder with a plug-in's own images. */
export const getPluginImageFolder = (moduleKey: string, resourcePath = 'app'): string =>
  `/webfrontstatic/${session.appid}/${moduleKey}/${resourcePath}/`

/** Provides the images in a folder on the front-end resource host. `names` is a string that lists them. */
export function createRemoteImages<Names extends string>(
  names: Names,
  {path, type = '.png', files = {}}: Folder<NameIn<Names>>,
): RemoteImages<NameIn<Names>> {
  type Name = NameIn<Names>
  // Parsed on first use, so that the plug-in starts faster.
  let nameSet: ReadonlySet<string> | undefined
  function getNames() {
    nameSet ??= new Set(names.trim().split(/\s+/))
    return nameSet
  }

  return {
    source: name => getRemoteImage(path() + (files[name] ?? name + type)),
    has: (name): name is Name => name !== undefined && getNames().has(name),
  }
}
