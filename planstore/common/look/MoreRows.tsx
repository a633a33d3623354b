/*
 * Draws the footer of a paged list from the list's own state: a small spinner while `busy` is
 * 'more', a message with a retry button after a failure, and otherwise nothing. It keeps no state
 * itself; the button only calls the list's `retry`.
 */
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import type {PagedList} from '../../core/lists/usePages'
import {ThemedButton} from './ThemedButton'

/** Below the rows of a paged list: the next ones are on their way, or were lost and can be asked for again. */
export function MoreRows({list: {items, busy, failed, retry}}: {list: PagedList<unknown>}) {
  const {c10, c41} = usePluginTheme().colors
  if (busy === 'more')
    return (
      <View style={styles.more}>
        <Spinner size={20} color={c10} />
      </View>
    )
  // A failed list without items gets no footer, because `NoRows` has its own error with a retry
  // button for a list that isn't known yet.
  if (!failed || !items.length) return null
  return (
    <View style={styles.more}>
      <AppText size={12} color={c41} style={styles.text}>
        {t('services:loaded_failure_and_retry')}
      </AppText>
      <ThemedButton type="ghost" width={160} elementId="vipStrategy_List_retry_0bf514" onPress={() => void retry()}>
        {t('services:common_retry')}
      </ThemedButton>
    </View>
  )
}

const styles = StyleSheet.create({
  more: {minHeight: 40, alignItems: 'center', justifyContent: 'center', gap: 10, paddingVertical: 10},
  text: {textAlign: 'center'},
})
