import {parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Camera} from '../../shared/camera'
import {GetResourceConfigByType, getUserDeviceAgentConfig} from '../core/services/offerServices'
import {getResourceValue} from './getResourceValue'

export interface FloatCardContent {
  title: string
  image: string
  buttonText: string
  buttonUrl: string
}

type Fields = Record<string, unknown>

/** Throws if a successful response contains an error message. Otherwise, returns the response. */
function checkResponse(answer: Fields | undefined): Fields {
  const failure = parseString(answer?.error_message).trim()
  if (failure) throw new Error(failure)
  return answer ?? {}
}

/** Returns the resource keys of the card's title and image. Those for the camera's scene come before the defaults. */
const getResourceKeys = (popType: string, scene: string) => ({
  title: [`floatCard_title_${popType}_${scene}`, 'floatCard_defaultTitle'],
  image: [`floatCard_image_${popType}_${scene}`, 'floatCard_defaultImage'],
})

/** Fetches the content of the float card. Returns null if there is nothing to offer, and rejects if a request fails. */
export async function fetchFloatCard(camera: Camera, popUp: Fields): Promise<FloatCardContent | null> {
  const device = {...camera, channelId: camera.channelId || '0'}
  const {devices} = checkResponse(await getUserDeviceAgentConfig({devices: [device]}))
  const scene = parseString(
    toRecords<Fields>(devices).find(({deviceId}) => parseString(deviceId) === camera.deviceId)?.scene,
  ).trim()
  if (!scene) return null

  const keys = getResourceKeys(parseString(popUp.popType), scene)
  const answer = checkResponse(await GetResourceConfigByType({keyList: [...keys.title, ...keys.image]}))
  const findFirstValue = (names: string[], kind: 'text' | 'image') =>
    names.map(name => getResourceValue(answer.resourceList, name, kind)).find(Boolean) ?? ''
  const title = findFirstValue(keys.title, 'text')
  const image = findFirstValue(keys.image, 'image')
  if (!title && !image) return null

  // Prefer the scene's own link even if it is empty, in which case the button only closes the card.
  const sceneDetails =
    toRecords<Fields>(popUp.freeDetails).find(({sceneType}) => parseString(sceneType) === scene) ?? {}
  return {
    title,
    image,
    buttonText: parseString(sceneDetails.buttonDesc ?? popUp.buttonDesc),
    buttonUrl: parseString(sceneDetails.buttonUrl ?? popUp.buttonUrl),
  }
}
