import {toast} from '@app/ui/toast'

/** Short messages, shown at the bottom of the screen except for `loading`. */
export const Toast = {
  info: (content: string, duration?: number) => toast.info(content, duration || 1.5, 'bottom'),
  /** Shows a toast that stays until it is removed. */
  loading: (content = '') => toast.loading(content, 0),
  remove: () => toast.removeAll(),
}
