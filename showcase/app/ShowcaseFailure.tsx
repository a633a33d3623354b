import type {FailureViewProps} from '@app/runtime/errors/ErrorBoundary'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FailureView} from '@app/ui/FailureView'

/** Error view with only a close button, because the message asks the user to exit. */
export function ShowcaseFailure(props: FailureViewProps) {
  const {colors} = usePluginTheme()
  return (
    <FailureView
      {...props}
      texts={{message: t('common_rn_error_general_toast'), close: t('common_confirm')}}
      colors={{background: colors.c43, text: colors.c40, brand: colors.c10, onBrand: colors.c107}}
    />
  )
}
