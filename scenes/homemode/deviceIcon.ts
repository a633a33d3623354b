import {getVelariImageUri, type PictureSource, pictureOf} from '../core/pictures'
import {sceneModuleConfig} from '../core/sceneModuleConfig'

export const deviceIcon = (icon: string | undefined): PictureSource =>
  pictureOf(icon) ??
  getVelariImageUri(sceneModuleConfig.isOEM === 'true' ? 'defaultOEMDeviceIcon' : 'defaultDeviceIcon')
