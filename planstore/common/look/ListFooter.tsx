import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, View} from 'react-native'
import type {PagedList} from '../../core/lists/usePagedList'
import {ThemedButton} from './ThemedButton'

/**
 * Footer of a paged list, with a spinner or a retry button. Keeps its height while there is a next page, because the
 * list would otherwise reach its end again and request the same page endlessly.
 */
export function ListFooter({list: {items, hasNext, busy, failed, retry}}: {list: PagedList<unknown>}) {
  const {c10, c41} = usePluginTheme().colors
  // Without items, `ListPlaceholder` shows the error instead.
  const hasFailed = failed && items.length > 0
  if (!hasNext && !hasFailed) return null
  return (
    <View style={styles.more}>
      {busy === 'more' && <Spinner size={20} color={c10} />}
      {hasFailed && (
        <>
          <AppText size={12} color={c41} style={styles.text}>
            {t('services:loaded_failure_and_retry')}
          </AppText>
          <ThemedButton type="ghost" width={160} elementId="vipStrategy_List_retry_0bf514" onPress={() => void retry()}>
            {t('services:common_retry')}
          </ThemedButton>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  more: {minHeight: 110, alignItems: 'center', justifyContent: 'center', gap: 10, paddingVertical: 10},
  text: {textAlign: 'center'},
})
