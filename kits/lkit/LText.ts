export {AppText as LText} from '@app/ui/AppText'
