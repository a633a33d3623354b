import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {SwipeList, type SwipeListProps} from '@app/ui/SwipeList'
import type {ReactElement, ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Empty} from './Empty'

export interface ListRow<T> {
  item: T
  index: number
}

type ForwardedProps<T> = Omit<
  SwipeListProps<T>,
  'data' | 'keyOf' | 'renderItem' | 'renderHidden' | 'onGestureBegan' | 'ListEmptyComponent' | 'refreshing'
>

export interface ListViewProps<T> extends ForwardedProps<T> {
  data?: readonly T[] | undefined
  renderItem(row: ListRow<T>): ReactNode
  /** Renders the content behind a row, which a swipe reveals. */
  renderHiddenItem?: ((row: ListRow<T>) => ReactNode) | undefined
  disableLeftSwipe?: boolean | undefined
  disableRightSwipe?: boolean | undefined
  /** Called with the row's key right after `onRowOpen`. */
  onRowDidOpen?: ((key: string) => void) | undefined
  /** Called with the row's key as soon as a horizontal swipe begins. */
  swipeGestureBegan?: ((key: string) => void) | undefined
  keyExtractor?: ((row: T, index: number) => string) | undefined
  bgColor?: string | undefined
  /** Whether a load is in flight. If the list is empty, `emptyView` then stays hidden. */
  refreshing?: boolean | undefined
  /** Whether to show a spinner in the default footer. */
  loadingMore?: boolean | undefined
  /** Whether loading failed. An empty list then shows an error instead of `emptyView`. */
  error?: boolean | undefined
  emptyView?: ReactElement | undefined
  errorView?: ReactElement | undefined
}

/** List whose rows can be swiped aside to reveal their actions. */
export function ListView<T>({
  data = [],
  renderItem,
  renderHiddenItem,
  leftOpenValue,
  rightOpenValue,
  disableLeftSwipe,
  disableRightSwipe,
  onRowOpen,
  onRowDidOpen,
  swipeGestureBegan,
  keyExtractor = getIndexKey,
  bgColor,
  style,
  refreshing,
  onRefresh,
  loadingMore,
  error,
  emptyView,
  errorView,
  ListFooterComponent,
  ...rest
}: ListViewProps<T>) {
  const {colors} = usePluginTheme()
  const defaultFooter = data.length > 10 ? <Footer busy={loadingMore} /> : undefined
  function getPlaceholder() {
    if (error) return errorView ?? <Empty type="network" />
    if (refreshing) return undefined
    return emptyView
  }
  return (
    <SwipeList
      onEndReachedThreshold={0.1}
      {...rest}
      data={data}
      keyOf={keyExtractor}
      renderItem={(item, index) => renderItem({item, index})}
      renderHidden={renderHiddenItem && ((item, index) => renderHiddenItem({item, index}))}
      leftOpenValue={disableRightSwipe ? 0 : leftOpenValue}
      rightOpenValue={disableLeftSwipe ? 0 : rightOpenValue}
      onRowOpen={key => {
        onRowOpen?.(key)
        onRowDidOpen?.(key)
      }}
      onGestureBegan={swipeGestureBegan}
      onRefresh={onRefresh}
      refreshing={refreshing ?? false}
      ListEmptyComponent={getPlaceholder()}
      // With `null`, the list has no footer.
      ListFooterComponent={ListFooterComponent === undefined ? defaultFooter : ListFooterComponent}
      style={[{backgroundColor: bgColor ?? colors.c69}, style]}
    />
  )
}

const getIndexKey = (_row: unknown, index: number) => String(index)

const Footer = ({busy}: {busy: boolean | undefined}) => {
  const {colors} = usePluginTheme()
  return <View style={styles.footer}>{busy && <Spinner size={20} color={colors.c40} />}</View>
}

const styles = StyleSheet.create({footer: {height: 44, alignItems: 'center', justifyContent: 'center'}})
