import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type DialogModalProps as CommonProps, DialogModal as Question} from '../common/DialogModal'

export interface DialogModalProps
  extends Omit<CommonProps, 'align' | 'titleStyle' | 'from' | 'cancelElementId' | 'confirmElementId'> {
  /** Of the text; it stands in the middle without it. */
  titleAlign?: 'left' | 'center' | undefined
}

const ELEMENT_ID = 'base_mask_3ecc2d'

/** A question with two buttons, of which the one that cancels has the brand's colour. */
export function DialogModal({title, titleAlign = 'center', ...rest}: DialogModalProps) {
  const {colors} = usePluginTheme()
  return (
    <Question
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
