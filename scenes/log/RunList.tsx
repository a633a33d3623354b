import {Text, TouchableView} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {ScrollLockContext, useScrollLockState} from '@app/ui/useScrollLock'
import {type ReactElement, useState} from 'react'
import {RefreshControl, SectionList, StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {DayHeader} from './DayHeader'
import {RunRow} from './RunRow'
import type {Run, RunDay} from './runLog'

interface RunListProps {
  days: RunDay[]
  hasMore: boolean
  /** Whether the latest page request failed. */
  isFailed: boolean
  canDelete: boolean
  emptyView: ReactElement | undefined
  reload(): Promise<void>
  loadMore(): void
  onStop(run: Run): void
  onDelete(run: Run): void
}

/** Distance from the end of the list at which the next page is fetched, in pixels. */
const LOAD_AHEAD_PX = 250

/** List of runs, grouped by day. */
export function RunList({
  days,
  hasMore,
  isFailed,
  canDelete,
  emptyView,
  reload,
  loadMore,
  onStop,
  onDelete,
}: RunListProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const {height} = useWindowDimensions()
  const [isPulled, setPulled] = useState(false)
  /** ID of the run whose delete button is visible. */
  const [openRunId, setOpenRunId] = useState<Run['id']>()
  const [isScrollLocked, lockScroll] = useScrollLockState()
  function pullToRefresh() {
    setPulled(true)
    void reload().then(() => setPulled(false))
  }
  return (
    <ScrollLockContext value={lockScroll}>
      <SectionList
        // Without a key, a new day at the top would collapse all runs below it.
        sections={days.map(day => ({...day, key: day.day}))}
        scrollEnabled={!isScrollLocked}
        keyExtractor={({id}) => String(id)}
        stickySectionHeadersEnabled={false}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={days.length > 0 ? {paddingHorizontal: 15, paddingBottom: bottom} : styles.empty}
        renderSectionHeader={({section}) => <DayHeader day={section.day} />}
        renderItem={({item: run}) => (
          <RunRow
            run={run}
            canDelete={canDelete}
            isOpen={run.id === openRunId}
            onOpenRunChange={setOpenRunId}
            onStop={onStop}
            onDelete={onDelete}
          />
        )}
        ListEmptyComponent={emptyView}
        ListFooterComponent={
          days.length > 0 ? <Footer hasMore={hasMore} isFailed={isFailed} onRefresh={loadMore} /> : null
        }
        onEndReached={loadMore}
        onEndReachedThreshold={LOAD_AHEAD_PX / height}
        refreshControl={
          <RefreshControl
            refreshing={isPulled}
            colors={[colors.c10]}
            tintColor={colors.c10}
            onRefresh={pullToRefresh}
          />
        }
      />
    </ScrollLockContext>
  )
}

/** Footer that marks the end of the log, or offers to retry if the next page failed to load. */
function Footer({hasMore, isFailed, onRefresh}: {hasMore: boolean; isFailed: boolean; onRefresh(): void}) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.footer}>
      {!hasMore && (
        <Text size={12} color={colors.c41}>
          {`- ${t('no_more_data')} -`}
        </Text>
      )}
      {hasMore && isFailed && (
        <TouchableView onPress={onRefresh} elementId="executionLog_nextPage_abc006" style={styles.again}>
          <Text size={14} color={colors.c10}>
            {t('smart_rules_page_refresh')}
          </Text>
        </TouchableView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {flex: 1},
  empty: {flexGrow: 1},
  again: {padding: 12},
  footer: {height: 60, alignItems: 'center', justifyContent: 'center'},
})
