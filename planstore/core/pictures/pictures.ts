import {type NameIn, type PictureSource, pluginFolder} from '@app/runtime/remotePictures'
import {cloudOrigin} from '@app/runtime/request/cloudOrigin'
import {session} from '@app/runtime/session'
import {protectModuleConfig} from '../settings/config'
import {otherNames, type ownNames, type undrawnNames} from './pictureNames'

export type PictureName = NameIn<typeof ownNames | typeof undrawnNames> | keyof typeof otherNames

/** Returns an image from the plan store's folder by its file name. */
export const pictureFile = (file: string): PictureSource => ({
  uri: `${cloudOrigin(session.frontResourceHost)}${pluginFolder(protectModuleConfig.moduleKey)}${file}.png`,
})

/** Returns a plan store image by the name that screens use for it. */
export const picture = (name: PictureName): PictureSource =>
  pictureFile(name in otherNames ? otherNames[name as keyof typeof otherNames] : name)
