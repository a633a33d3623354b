import {useRoute} from '@react-navigation/native'
import {useApp} from '../core/appModel'
import type {Routes} from '../core/routes'
import {tryDecode} from '../core/tryDecode'

type ParamsOf<Name extends keyof Routes> = NonNullable<Routes[Name]>
/** Parameters of a viewer that was opened as a screen of the chat. */
type RouteParams = Partial<ParamsOf<'ImagePage'> & ParamsOf<'VideoPage'> & ParamsOf<'OpenFile'>>

const decodeText = (value: unknown) => (typeof value === 'string' ? tryDecode(value) : '')
/**
 * Decodes a URL or path. One that contains a slash is already decoded, and decoding a signed URL twice would break it.
 */
const decodeAddress = (value: unknown) => (typeof value === 'string' && value.includes('/') ? value : decodeText(value))

/** Returns the parameters of a viewer that was opened as a screen of the chat or in a container of its own. */
export function useViewerParams() {
  const inner = (useRoute().params ?? {}) as RouteParams
  const {outerImageURL, outerImageUrls, outerVideoURL, openFileParams} = useApp(app => app.extendParam)
  const outerFile = Object(openFileParams) as RouteParams
  return {
    image: inner.innerImageURL ?? decodeAddress(outerImageURL),
    images: inner.innerImageUrls ?? (Array.isArray(outerImageUrls) ? outerImageUrls.map(decodeAddress) : []),
    video: inner.innerVideoURL ?? decodeAddress(outerVideoURL),
    file: openFileParams
      ? {...outerFile, fileName: decodeText(outerFile.fileName), localPath: decodeAddress(outerFile.localPath)}
      : inner,
  }
}
