import {createPageList} from './pages'

export type ToastPlace = 'center' | 'bottom'

export interface ToastMessage {
  text: string
  loading: boolean
  place: ToastPlace
}

export const {
  add: addToast,
  remove: dropToasts,
  read: getToasts,
  subscribe: subscribeToToasts,
} = createPageList<ToastMessage>()
