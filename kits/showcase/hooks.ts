export {useCountDown} from '@app/runtime/utils/useCountDown'
export {useImages} from './useImages'
