// @react-native-camera-roll/camera-roll for the simulated phone: the photo library is a folder among the phone's files.
import {NativeModules} from 'react-native-web'
import type {PhoneFiles} from '../host/types'

const getPhoneFiles = (): PhoneFiles => NativeModules.HostFiles

export const CameraRoll = {
  async saveAsset(address: string) {
    const path = address.replace(/^file:\/\//, '')
    const file = getPhoneFiles().entries.get(path)
    if (!file || file === 'folder') throw new Error(`No such file: ${path}`)
    const uri = `/phone/photos/${path.replace(/.*\//, '')}`
    getPhoneFiles().entries.set(uri, file)
    return {node: {image: {uri}}}
  },
}
