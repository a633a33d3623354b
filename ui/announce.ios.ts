export {readOut as announce} from './readOut'
