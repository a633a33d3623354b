import {announce} from './announce'
import {addToast, dropToasts, getToasts, type ToastPlace} from './toastMessages'

function show(text: string, loading: boolean, seconds: number, place: ToastPlace) {
  const id = addToast({text, loading, place})
  if (text) announce(text)
  if (seconds > 0) setTimeout(() => dropToasts([id]), seconds * 1000)
}

/** Short messages above everything else, even open dialogs. With 0 seconds, a message stays until it is removed. */
export const toast = {
  info: (text: string, seconds = 1.5, place: ToastPlace = 'center') => show(text, false, seconds, place),
  /** Shows a loading indicator that blocks all touches. */
  loading: (text = '', seconds = 0, place: ToastPlace = 'center') => show(text, true, seconds, place),
  /** Removes the latest message. */
  remove: () => dropToasts(shownIds().slice(-1)),
  removeAll: () => dropToasts(shownIds()),
}

const shownIds = () => getToasts().map(({id}) => id)
