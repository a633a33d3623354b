import {edition} from '@app/runtime/edition/edition'
import {toOrigin} from '@app/runtime/request/toOrigin'
import {readApp} from './appModel'
import {showcaseBundleConfig} from './config'

const names = ['orvelLogo', 'checkItem', 'homeBtn', 'video_playvideo_big_play'] as const
type Images = Readonly<Record<(typeof names)[number], {uri: string}>>

let cachedImages: {baseUrl: string; images: Images} | undefined

/** Returns all remote images of the showcase, by name. */
export function getRemoteSourceUri(): Images {
  const {moduleKey, resourcePath} = showcaseBundleConfig
  const {frontResourceHost, appId = ''} = readApp()
  const origin = toOrigin(frontResourceHost || edition.config.defaultFrontHost)
  const baseUrl = `${origin}/webfrontstatic/${appId}/${moduleKey}/${resourcePath}`
  // Returns the same objects while the URL stays the same, to avoid re-renders.
  if (cachedImages?.baseUrl !== baseUrl)
    cachedImages = {
      baseUrl,
      images: Object.fromEntries(names.map(name => [name, {uri: `${baseUrl}/${name}.png`}])) as Images,
    }
  return cachedImages.images
}
