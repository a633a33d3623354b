export {portal as LPortal} from '@app/ui/portal'
