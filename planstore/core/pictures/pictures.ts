import {type NameIn, type PictureSource, pluginFolder} from '@app/runtime/remotePictures'
import {cloudOrigin} from '@app/runtime/request/cloudOrigin'
import {session} from '@app/runtime/session'
import {protectModuleConfig} from '../settings/config'
import {otherNames, type ownNames, type undrawnNames} from './pictureNames'

export type PictureName = NameIn<typeof ownNames | typeof undrawnNames> | keyof typeof otherNames

/** A picture of the plan store's folder by the name of its file. */
export const pictureFile = (file: string): PictureSource => ({
  uri: `${cloudOrigin(session.frontResourceHost)}${pluginFolder(protectModuleConfig.moduleKey)}${file}.png`,
})

/** A picture of the plan store by the name that screens use. */
export const picture = (name: PictureName): PictureSource =>
  pictureFile(name in otherNames ? otherNames[name as keyof typeof otherNames] : name)
