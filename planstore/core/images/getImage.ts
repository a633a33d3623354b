import {getPluginImageFolder, getRemoteImage, type NameIn, type RemoteImageSource} from '@app/runtime/remoteImages'
import {protectModuleConfig} from '../settings/config'
import {imageFileNames, type imageNames, type unusedImageNames} from './imageNames'

export type ImageName = NameIn<typeof imageNames | typeof unusedImageNames> | keyof typeof imageFileNames

/** Returns an image from the plan store's folder by its file name. */
export const getImageByFileName = (file: string): RemoteImageSource =>
  getRemoteImage(`${getPluginImageFolder(protectModuleConfig.moduleKey)}${file}.png`)

const fileNames: Readonly<Record<string, string | undefined>> = imageFileNames

/** Returns a plan store image by its name, which may differ from its file name. */
export const getImage = (name: ImageName): RemoteImageSource => getImageByFileName(fileNames[name] ?? name)
