export {roundToCents as toCents} from '@app/services/base/roundToCents'
