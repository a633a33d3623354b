import {addToast, dropToasts, getToasts, type ToastPlace} from './toastMessages'

/** Short messages above everything, also above an open dialog. 0 seconds: it stays until it is removed. */
export const toast = {
  info(text: string, seconds = 1.5, place: ToastPlace = 'center') {
    addToast({text, place, loading: false}, seconds)
  },
  /** Takes all touches while it shows. */
  loading(text = '', seconds = 0, place: ToastPlace = 'center') {
    addToast({text, place, loading: true}, seconds)
  },
  /** Takes the newest away. */
  remove() {
    dropToasts(
      getToasts()
        .slice(-1)
        .map(({id}) => id),
    )
  },
  removeAll() {
    dropToasts(getToasts().map(({id}) => id))
  },
}
