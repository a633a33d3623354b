import {t} from '@app/runtime/i18n/t'
import {LToast} from '../lkit/LToast'

export const Toast = {
  info: (text: string) => LToast.info(text, 1.5),
  /** Shows a loading toast that stays until `remove` is called. */
  loading: (text = t('component_loading')) => LToast.loading(text, 0),
  remove: () => LToast.removeAll(),
}
