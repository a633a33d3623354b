export {releaseFlags as buildFlags} from './releaseFlags'
