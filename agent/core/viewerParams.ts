import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {viewerComponentNames} from './config'
import type {Routes} from './routes'
import {tryDecode} from './tryDecode'

// On iOS, a viewer opens in a container of its own. The params of its screen then pass through the host as launch
// parameters, URI-encoded and under other names.

export const toImageLaunch = ({innerImageURL, innerImageUrls}: Routes['ImagePage']): BridgeParams => ({
  outerImageURL: encodeURIComponent(innerImageURL),
  outerImageUrls: innerImageUrls?.map(url => encodeURIComponent(url)),
})

export const toVideoLaunch = ({innerVideoURL}: Routes['VideoPage']): BridgeParams => ({
  outerVideoURL: encodeURIComponent(innerVideoURL),
})

export const toFileLaunch = (file: Routes['OpenFile']): BridgeParams => ({
  openFileParams: {
    ...file,
    fileName: encodeURIComponent(file.fileName),
    filePath: encodeURIComponent(file.filePath),
    localPath: encodeURIComponent(file.localPath),
  },
})

/** Converts the launch parameters of a viewer to the params of its screen. Other components get no params. */
export function parseViewerLaunch(component: string, launch: BridgeParams): BridgeParams {
  switch (component) {
    case viewerComponentNames.image:
      return parseImageLaunch(launch)
    case viewerComponentNames.video:
      return parseVideoLaunch(launch)
    case viewerComponentNames.file:
      return parseFileLaunch(launch)
    default:
      return {}
  }
}

const parseImageLaunch = ({outerImageURL, outerImageUrls}: BridgeParams): Routes['ImagePage'] => ({
  innerImageURL: decodeAddress(outerImageURL),
  innerImageUrls: Array.isArray(outerImageUrls) ? outerImageUrls.map(decodeAddress) : [],
})

const parseVideoLaunch = ({outerVideoURL}: BridgeParams): Routes['VideoPage'] => ({
  innerVideoURL: decodeAddress(outerVideoURL),
})

function parseFileLaunch({openFileParams}: BridgeParams): Routes['OpenFile'] {
  const file = toRecord(openFileParams) ?? {}
  return {
    fileName: decodeText(file.fileName),
    filePath: decodeAddress(file.filePath),
    localPath: decodeAddress(file.localPath),
    fileType: parseString(file.fileType),
    fileSize: parseNumber(file.fileSize) ?? 0,
    source: file.source,
  }
}

/**
 * Decodes a URL or path. One that contains a slash has already been decoded by the host, and decoding a signed URL twice
 * would break it.
 */
function decodeAddress(value: unknown): string {
  if (typeof value === 'string' && value.includes('/')) return value
  return decodeText(value)
}

const decodeText = (value: unknown): string => (typeof value === 'string' ? tryDecode(value) : '')
