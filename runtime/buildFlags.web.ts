import {NativeModules} from 'react-native'
import type {BuildFlags} from './buildFlags'

/** On the simulated phone the host chooses the edition before the script loads. */
export const buildFlags: BuildFlags = {
  mainland: 'false',
  isOEM: 'false',
  projectType: 'Base',
  config: {brandName: 'Orvel', themeColor: '#F18D00', appCode: '', project: ''},
  ...NativeModules.HostPhone?.buildFlags,
}
