import {edition} from '@app/runtime/edition/edition'
import {cloudOrigin} from '@app/runtime/request/cloudOrigin'
import {readApp} from './appModel'
import {showcaseBundleConfig} from './config'

const names = ['orvelLogo', 'checkItem', 'homeBtn', 'video_playvideo_big_play'] as const
type Pictures = Readonly<Record<(typeof names)[number], {uri: string}>>

let built: {at: string; pictures: Pictures} | undefined

/** Returns the showcase's remote images by name. */
export function getRemoteSourceUri(): Pictures {
  const {moduleKey, resourcePath} = showcaseBundleConfig
  const {frontResourceHost, appId = ''} = readApp()
  const origin = cloudOrigin(frontResourceHost || edition.config.defaultFrontHost)
  const at = `${origin}/webfrontstatic/${appId}/${moduleKey}/${resourcePath}`
  // Returns the same objects while the URL stays the same, to avoid re-renders.
  if (built?.at !== at)
    built = {at, pictures: Object.fromEntries(names.map(name => [name, {uri: `${at}/${name}.png`}])) as Pictures}
  return built.pictures
}
