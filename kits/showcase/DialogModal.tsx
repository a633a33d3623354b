import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DialogModal as CommonDialogModal, type DialogModalProps as CommonProps} from '../common/DialogModal'

export interface DialogModalProps
  extends Omit<CommonProps, 'align' | 'titleStyle' | 'from' | 'cancelElementId' | 'confirmElementId'> {
  /** Alignment of the content, not of the title. Centered by default. */
  titleAlign?: 'left' | 'center' | undefined
}

const ELEMENT_ID = 'base_mask_3ecc2d'

/** Confirm dialog whose cancel button has a label in the brand color. */
export function DialogModal({title, titleAlign = 'center', ...rest}: DialogModalProps) {
  const {colors} = usePluginTheme()
  return (
    <CommonDialogModal
      {...rest}
      title={title || t('common_notice')}
      align={titleAlign}
      titleStyle={{fontWeight: '500'}}
      cancelColor={colors.c10}
      cancelElementId={ELEMENT_ID}
      confirmElementId={ELEMENT_ID}
    />
  )
}
