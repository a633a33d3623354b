import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {sceneModuleConfig} from '../core/config'
import {getImageSource, getVelariImageUri} from '../core/images'

export const getDeviceIcon = (icon: string | undefined): RemoteImageSource =>
  getImageSource(icon) ??
  getVelariImageUri(sceneModuleConfig.isOEM === 'true' ? 'defaultOEMDeviceIcon' : 'defaultDeviceIcon')
