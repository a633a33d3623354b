export {announceToScreenReader as announceOnIos} from './announceToScreenReader'
