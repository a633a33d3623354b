import type {FailureViewProps} from '@app/runtime/errors/ErrorBoundary'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FailureView} from '@app/ui/FailureView'

export function AgentFailure(props: FailureViewProps) {
  const {colors} = usePluginTheme()
  return (
    <FailureView
      {...props}
      texts={{message: t('me_an_error_try_again'), retry: t('common_retry'), close: t('common_close')}}
      colors={{background: colors.c54, text: colors.c40, brand: colors.c10, onBrand: colors.c107}}
    />
  )
}
