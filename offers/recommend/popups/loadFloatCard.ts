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

/** An answer may tell a failure of its own. */
function sound(answer: Fields | undefined): Fields {
  const failure = text(answer?.error_message).trim()
  if (failure) throw new Error(failure)
  return answer ?? {}
}

/** Keys of the card's title and picture: of the scene that the camera watches, else of any. */
const keysOf = (popType: string, scene: string) => ({
  title: [`floatCard_title_${popType}_${scene}`, 'floatCard_defaultTitle'],
  image: [`floatCard_image_${popType}_${scene}`, 'floatCard_defaultImage'],
})

/** What the card shows; nothing when there is nothing to offer. Fails when the cloud does. */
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

  // An empty link of the scene's own button counts: it leads nowhere on purpose.
  const own = recordsOf<Fields>(popUp.freeDetails).find(({sceneType}) => text(sceneType) === scene) ?? {}
  return {
    title,
    image,
    buttonText: text(own.buttonDesc ?? popUp.buttonDesc),
    buttonUrl: text(own.buttonUrl ?? popUp.buttonUrl),
  }
}
