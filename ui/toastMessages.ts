import {createContainerItems} from './containers'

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
} = createContainerItems<ToastMessage>()
