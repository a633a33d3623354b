import type {PictureSource} from '@app/runtime/remotePictures'
import {sceneModuleConfig} from '../core/config'
import {getVelariImageUri, pictureOf} from '../core/pictures'

export const deviceIcon = (icon: string | undefined): PictureSource =>
  pictureOf(icon) ??
  getVelariImageUri(sceneModuleConfig.isOEM === 'true' ? 'defaultOEMDeviceIcon' : 'defaultDeviceIcon')
