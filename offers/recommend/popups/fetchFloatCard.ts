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

/** Fetches the content of the float card. Returns null if there is nothing to offer, and rejects if a request fails. */
export async function fetchFloatCard(camera: Camera, popupContent: Fields): Promise<FloatCardContent | null> {
  const scene = await fetchScene(camera)
  if (!scene) return null
  const {title, image} = await fetchTitleAndImage(parseString(popupContent.popType), scene)
  if (!title && !image) return null

  // Prefer the scene's own link even if it is empty, in which case the button only closes the card.
  const details = toRecords<Fields>(popupContent.freeDetails)
  const sceneDetails = details.find(({sceneType}) => parseString(sceneType) === scene) ?? {}
  return {
    title,
    image,
    buttonText: parseString(sceneDetails.buttonDesc ?? popupContent.buttonDesc),
    buttonUrl: parseString(sceneDetails.buttonUrl ?? popupContent.buttonUrl),
  }
}

/** Fetches what the camera monitors, such as an entrance. Returns an empty string if that is unknown. */
async function fetchScene(camera: Camera): Promise<string> {
  const requestedDevice = {...camera, channelId: camera.channelId || '0'}
  const response = await getUserDeviceAgentConfig({devices: [requestedDevice]})
  throwErrorMessage(response)
  const devices = toRecords<Fields>(response?.devices)
  const device = devices.find(({deviceId}) => parseString(deviceId) === camera.deviceId)
  return parseString(device?.scene).trim()
}

/** Fetches the card's title and image. Those for the scene take precedence over the default ones. */
async function fetchTitleAndImage(popType: string, scene: string): Promise<{title: string; image: string}> {
  const sceneTitle = `floatCard_title_${popType}_${scene}`
  const defaultTitle = 'floatCard_defaultTitle'
  const sceneImage = `floatCard_image_${popType}_${scene}`
  const defaultImage = 'floatCard_defaultImage'
  const response = await GetResourceConfigByType({keyList: [sceneTitle, defaultTitle, sceneImage, defaultImage]})
  throwErrorMessage(response)
  const resources = response?.resourceList
  return {
    title: getResourceValue(resources, sceneTitle, 'text') || getResourceValue(resources, defaultTitle, 'text'),
    image: getResourceValue(resources, sceneImage, 'image') || getResourceValue(resources, defaultImage, 'image'),
  }
}

/** Throws the error message of a response, which may contain one even if the request succeeded. */
function throwErrorMessage(response: Fields | undefined) {
  const message = parseString(response?.error_message).trim()
  if (message) throw new Error(message)
}
