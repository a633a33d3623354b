// @react-native-camera-roll/camera-roll for the simulated phone: the photo library is a folder among the phone's files.
import {getFile, getPhoneFiles} from './blobUtil'

export const CameraRoll = {
  async saveAsset(address: string) {
    const path = address.replace(/^file:\/\//, '')
    const file = getFile(path)
    const fileName = path.replace(/.*\//, '')
    const uri = `/phone/photos/${fileName}`
    getPhoneFiles().entries.set(uri, file)
    return {node: {image: {uri}}}
  },
}
