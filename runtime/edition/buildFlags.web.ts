import {NativeModules} from 'react-native'
import {type BuildFlags, releaseFlags} from './releaseFlags'

const chosen: Partial<BuildFlags> | undefined = NativeModules.HostPhone?.buildFlags

/** On the simulated phone the host chooses the edition before the script loads. */
export const buildFlags: BuildFlags = {
  ...releaseFlags,
  ...chosen,
  config: {...releaseFlags.config, ...chosen?.config},
}
