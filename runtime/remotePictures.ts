import {cloudOrigin} from './request/cloudOrigin'
import {session} from './session'

export type PictureSource = {uri: string}

type Words<Text extends string, Found = never> = Text extends `${infer Word} ${infer Rest}`
  ? Words<Rest, Found | Word>
  : Found | Text
type Lines<Text extends string, Found = never> = Text extends `${infer Line}\n${infer Rest}`
  ? Lines<Rest, Found | Words<Line>>
  : Found | Words<Text>
/** The names in a text that lists them, one or several to a line. */
export type NameIn<Text extends string> = Exclude<Lines<Text>, ''>

interface Folder<Name extends string> {
  /** Its path on the host of front resources, with a slash at both ends. It may change with the session. */
  path(): string
  /** What a file's name has behind the picture's. */
  type?: string
  /** Files with names of their own. */
  files?: Partial<Record<Name, string>>
}

export interface RemotePictures<Name extends string> {
  source(name: Name): PictureSource
  /** Whether the folder has a picture of that name, which came from elsewhere. */
  has(name: string | undefined): name is Name
  /** All of them by name: the same record as long as their address stays, so that nothing is drawn anew. */
  all(): Readonly<Record<Name, PictureSource>>
}

/** The folder in which a plug-in's own pictures lie. */
export const pluginFolder = (moduleKey: string, resourcePath = 'app'): string =>
  `/webfrontstatic/${session.appid}/${moduleKey}/${resourcePath}/`

/** The pictures of one folder on the host of front resources. `names` is a text that lists them. */
export function remotePictures<Names extends string>(
  names: Names,
  {path, type = '.png', files = {}}: Folder<NameIn<Names>>,
): RemotePictures<NameIn<Names>> {
  type Name = NameIn<Names>
  const address = () => cloudOrigin(session.frontResourceHost) + path()
  const at = (folder: string, name: Name) => ({uri: folder + (files[name] ?? name + type)})
  // Listed when first asked for, not while the plug-in opens.
  let listed: ReadonlySet<string> | undefined
  const list = () => {
    listed ??= new Set(names.trim().split(/\s+/))
    return listed
  }
  let built: {folder: string; pictures: Record<Name, PictureSource>} | undefined
  return {
    source: name => at(address(), name),
    has: (name): name is Name => name !== undefined && list().has(name),
    all() {
      const folder = address()
      if (built?.folder !== folder) {
        const pictures = [...list()].map(name => [name, at(folder, name as Name)])
        built = {folder, pictures: Object.fromEntries(pictures)}
      }
      return built.pictures
    },
  }
}
