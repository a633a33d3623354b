import {NativeModules} from 'react-native'
import {type BuildFlags, releaseFlags} from './releaseFlags'

const hostBuildFlags: Partial<BuildFlags> | undefined = NativeModules.HostPhone?.buildFlags

/** On the simulated phone, the host sets the edition before the bundle loads, so its flags take precedence. */
export const buildFlags: BuildFlags = {
  ...releaseFlags,
  ...hostBuildFlags,
  config: {...releaseFlags.config, ...hostBuildFlags?.config},
}
