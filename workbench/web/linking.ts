import {NativeModules, Linking as WebLinking} from 'react-native-web'
import type {HostLinks} from '../host/payment/createHostLinks'

const getHostLinks = (): HostLinks | undefined => NativeModules.HostLinks

/** Asks the simulated phone which links it can open, because react-native-web claims to open all of them. */
export const Linking = Object.assign(Object.create(WebLinking), {
  canOpenURL: async (url: string) => getHostLinks()?.canOpen(url) ?? true,
  async openURL(url: string) {
    const isOpened = getHostLinks()?.open(url)
    return isOpened || WebLinking.openURL(url)
  },
})
