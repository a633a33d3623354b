import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'

/** Hint that loading failed and that a tap retries. */
export function LoadFailedRetryHint() {
  const {colors} = usePluginTheme()
  const failed = t('device_manager_load_failed')
  const {blank, comma} = getPunctuation()
  const isSentence = failed.endsWith('.') || failed.endsWith('。')
  return (
    <AppText size={14} color={colors.c41} style={{textAlign: 'center'}}>
      {failed + (isSentence ? blank : comma)}
      <AppText size={14} color={colors.c10}>
        {t('play_module_click_to_try_again')}
      </AppText>
    </AppText>
  )
}
