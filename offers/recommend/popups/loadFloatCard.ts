import {text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Camera} from '../../shared/camera'
import {GetResourceConfigByType, getUserDeviceAgentConfig} from '../core/services/offerServices'
import {resourceValue} from './resourceValue'

export interface FloatCardContent {
  title: string
  image: string
  buttonText: string
  buttonUrl: string
}

type Fields = Record<string, unknown>

/** Throws if a successful response contains an error message. Otherwise, returns the response. */
function sound(answer: Fields | undefined): Fields {
  const failure = text(answer?.error_message).trim()
  if (failure) throw new Error(failure)
  return answer ?? {}
}

/** Resource keys of the card's title and image, with those for the camera's scene before the defaults. */
const keysOf = (popType: string, scene: string) => ({
  title: [`floatCard_title_${popType}_${scene}`, 'floatCard_defaultTitle'],
  image: [`floatCard_image_${popType}_${scene}`, 'floatCard_defaultImage'],
})

/** Fetches the content of the card. Returns null if there is nothing to offer, and rejects if a request fails. */
export async function loadFloatCard(camera: Camera, popUp: Fields): Promise<FloatCardContent | null> {
  const device = {...camera, channelId: camera.channelId || '0'}
  const {devices} = sound(await getUserDeviceAgentConfig({devices: [device]}))
  const scene = text(recordsOf<Fields>(devices).find(({deviceId}) => text(deviceId) === camera.deviceId)?.scene).trim()
  if (!scene) return null

  const keys = keysOf(text(popUp.popType), scene)
  const answer = sound(await GetResourceConfigByType({keyList: [...keys.title, ...keys.image]}))
  const first = (names: string[], kind: 'text' | 'picture') =>
    names.map(name => resourceValue(answer.resourceList, name, kind)).find(Boolean) ?? ''
  const title = first(keys.title, 'text')
  const image = first(keys.image, 'picture')
  if (!title && !image) return null

  // The scene's own link wins even if it is empty: then the button leads nowhere on purpose.
  const own = recordsOf<Fields>(popUp.freeDetails).find(({sceneType}) => text(sceneType) === scene) ?? {}
  return {
    title,
    image,
    buttonText: text(own.buttonDesc ?? popUp.buttonDesc),
    buttonUrl: text(own.buttonUrl ?? popUp.buttonUrl),
  }
}
