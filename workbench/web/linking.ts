import {NativeModules, Linking as WebLinking} from 'react-native-web'
import type {HostLinks} from '../host/shops/hostLinks'

const host = (): HostLinks | undefined => NativeModules.HostLinks

/** A browser claims that every link opens: what an app must answer is the phone's to say. */
export const Linking = Object.assign(Object.create(WebLinking), {
  canOpenURL: async (url: string) => host()?.canOpen(url) ?? true,
  openURL: async (url: string) => host()?.open(url) || WebLinking.openURL(url),
})
