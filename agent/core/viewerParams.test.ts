import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {expect, test} from 'vitest'
import {viewerComponentNames} from './config'
import {parseViewerLaunch, toFileLaunch, toImageLaunch, toVideoLaunch} from './viewerParams'

const signedUrl = 'https://h.example/a%20b.png?sign=a%2Bb%2F%25'
const image = {innerImageURL: signedUrl, innerImageUrls: [signedUrl]}
const video = {innerVideoURL: signedUrl}
const file = {
  fileName: 'Quick guide.pdf',
  filePath: signedUrl,
  localPath: '/documents/100%25.pdf',
  fileType: 'pdf',
  fileSize: 300,
}

/** Decodes all strings in the launch parameters, as some hosts do. */
const decodeAll = (launch: BridgeParams): BridgeParams =>
  JSON.parse(JSON.stringify(launch), (_name, value) => (typeof value === 'string' ? decodeURIComponent(value) : value))

test.each([
  ['leaves them encoded', (launch: BridgeParams) => launch],
  ['has decoded them', decodeAll],
])('restores the original URLs and paths if the host %s', (_case, passThroughHost) => {
  const {image: imagePage, video: videoPage, file: filePage} = viewerComponentNames
  expect(parseViewerLaunch(imagePage, passThroughHost(toImageLaunch(image)))).toEqual(image)
  expect(parseViewerLaunch(videoPage, passThroughHost(toVideoLaunch(video)))).toEqual(video)
  expect(parseViewerLaunch(filePage, passThroughHost(toFileLaunch(file)))).toEqual(file)
})
