import {createPageList} from './pages'

export type ToastPosition = 'center' | 'bottom'

export interface ToastMessage {
  text: string
  loading: boolean
  place: ToastPosition
}

export const {
  add: addToast,
  remove: removeToasts,
  read: getToasts,
  subscribe: subscribeToToasts,
} = createPageList<ToastMessage>()
