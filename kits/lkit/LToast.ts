export {toast as LToast} from '@app/ui/toast'
