import type {FailureViewProps} from '@app/runtime/errors/ErrorBoundary'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FailureView} from '@app/ui/FailureView'

/** Error view shown when a service plug-in can't start or one of its screens has crashed. */
export function ServiceFailure(props: FailureViewProps) {
  const {colors} = usePluginTheme()
  return (
    <FailureView
      {...props}
      texts={{
        message: t('services:loaded_failure_and_retry'),
        retry: t('services:common_retry'),
        close: t('services:common_close'),
      }}
      colors={{background: colors.c43, text: colors.c40, brand: colors.c10, onBrand: colors.c107}}
    />
  )
}
