import {Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SwipeRow} from '@app/ui/SwipeRow'
import {type ReactElement, useState} from 'react'
import {RefreshControl, SectionList, StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {SwipeDeleteButton} from '../common/SwipeDeleteButton'
import {DayHeader} from './DayHeader'
import {RunCard} from './RunCard'
import type {Run, RunDay} from './runLog'

interface RunListProps {
  days: RunDay[]
  hasMore: boolean
  /** Rows slide aside to show their delete button. */
  canDelete: boolean
  /** Stands where there are no runs. */
  emptyView: ReactElement | undefined
  reload(): Promise<void>
  loadMore(): void
  onStop(run: Run): void
  onDelete(run: Run): void
}

const OPEN = 75
/** The next page is asked for when the end is so near. */
const AHEAD = 250

/** The runs, day by day. */
export function RunList({days, hasMore, canDelete, emptyView, reload, loadMore, onStop, onDelete}: RunListProps) {
  const {colors, isRTL} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const {height} = useWindowDimensions()
  const [isPulled, setPulled] = useState(false)
  const [openRun, setOpenRun] = useState<Run['id']>()
  const open = canDelete ? OPEN : 0
  return (
    <SectionList
      sections={days}
      keyExtractor={({id}) => String(id)}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={days.length > 0 ? {paddingHorizontal: 15, paddingBottom: bottom} : styles.empty}
      renderSectionHeader={({section}) => <DayHeader day={section.day} />}
      renderItem={({item: run}) => (
        <SwipeRow
          leftOpenValue={isRTL ? open : 0}
          rightOpenValue={isRTL ? 0 : -open}
          open={run.id === openRun}
          onOpenChange={isOpen => setOpenRun(isOpen ? run.id : undefined)}
          hidden={
            canDelete && (
              <SwipeDeleteButton elementId="executionLog_onHiddenItemDelete_abc004" onPress={() => onDelete(run)} />
            )
          }
          style={styles.row}
        >
          <RunCard run={run} onStop={onStop} />
        </SwipeRow>
      )}
      ListEmptyComponent={emptyView}
      ListFooterComponent={days.length > 0 ? <Footer isEnd={!hasMore} /> : null}
      onEndReached={loadMore}
      onEndReachedThreshold={AHEAD / height}
      refreshControl={
        <RefreshControl
          refreshing={isPulled}
          colors={[colors.c10]}
          tintColor={colors.c10}
          onRefresh={() => {
            setPulled(true)
            void reload().then(() => setPulled(false))
          }}
        />
      }
    />
  )
}

const Footer = ({isEnd}: {isEnd: boolean}) => {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.footer}>
      {isEnd && (
        <Text size={12} color={colors.c41}>
          {`- ${t('no_more_data')} -`}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {flex: 1},
  empty: {flexGrow: 1},
  row: {marginBottom: 12},
  footer: {height: 60, alignItems: 'center', justifyContent: 'center'},
})
