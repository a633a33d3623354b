import {type ReactNode, type Ref, useState} from 'react'
import {FlatList, type FlatListProps} from 'react-native'
import type {RowAction} from './RowActions'
import {SwipeRow} from './SwipeRow'
import {ScrollLockContext, useScrollLockState} from './useScrollLock'

/** Props of the list that it passes on to each row. */
interface SharedRowProps<T> {
  renderItem(item: T, index: number): ReactNode
  /** Renders the content behind a row. */
  renderHidden?: ((item: T, index: number) => ReactNode) | undefined
  /** Returns the actions behind a row, for users who can't swipe. */
  actionsOf?: ((item: T, index: number) => readonly RowAction[]) | undefined
  /** Distances that rows open to the right (positive) and to the left (negative). 0 disables that side. */
  leftOpenValue?: number | undefined
  rightOpenValue?: number | undefined
  onRowOpen?: ((key: string) => void) | undefined
  onGestureBegan?: ((key: string) => void) | undefined
}

export interface SwipeListProps<T>
  extends SharedRowProps<T>,
    Omit<FlatListProps<T>, 'renderItem' | 'keyExtractor' | 'data' | 'extraData'> {
  data: readonly T[]
  keyOf(item: T, index: number): string
  ref?: Ref<FlatList<T>> | undefined
  /** Whether to close the open row, for example because a row of another list was opened. */
  isClosed?: boolean | undefined
}

/** List of rows that can be swiped open, one at a time. Scrolling closes the open row. */
export function SwipeList<T>({
  data,
  keyOf,
  renderItem,
  renderHidden,
  actionsOf,
  leftOpenValue,
  rightOpenValue,
  onRowOpen,
  onGestureBegan,
  onScrollBeginDrag,
  isClosed = false,
  ...rest
}: SwipeListProps<T>) {
  const [openKey, setOpenKey] = useState<string>()
  const [isScrollLocked, setScrollLocked] = useScrollLockState()
  if (isClosed && openKey !== undefined) setOpenKey(undefined)
  const rowProps = {renderItem, renderHidden, actionsOf, leftOpenValue, rightOpenValue, onRowOpen, onGestureBegan}
  return (
    <ScrollLockContext value={setScrollLocked}>
      <FlatList
        showsVerticalScrollIndicator={false}
        {...rest}
        {...(isScrollLocked && {scrollEnabled: false})}
        data={data}
        keyExtractor={keyOf}
        onScrollBeginDrag={event => {
          setOpenKey(undefined)
          onScrollBeginDrag?.(event)
        }}
        renderItem={({item, index}) => {
          const key = keyOf(item, index)
          return (
            <Row {...rowProps} item={item} index={index} rowKey={key} open={key === openKey} setOpenKey={setOpenKey} />
          )
        }}
      />
    </ScrollLockContext>
  )
}

interface RowProps<T> extends SharedRowProps<T> {
  item: T
  index: number
  rowKey: string
  open: boolean
  setOpenKey(key: string | undefined): void
}

// A separate component, so that the content of a row is rerendered only when its item changes.
function Row<T>({
  item,
  index,
  rowKey,
  open,
  setOpenKey,
  renderItem,
  renderHidden,
  actionsOf,
  leftOpenValue,
  rightOpenValue,
  onRowOpen,
  onGestureBegan,
}: RowProps<T>) {
  const changeOpen = (next: boolean) => {
    setOpenKey(next ? rowKey : undefined)
    if (next) onRowOpen?.(rowKey)
  }
  return (
    <SwipeRow
      leftOpenValue={leftOpenValue}
      rightOpenValue={rightOpenValue}
      open={open}
      onOpenChange={changeOpen}
      onGestureBegan={() => onGestureBegan?.(rowKey)}
      hidden={renderHidden?.(item, index)}
      actions={actionsOf?.(item, index)}
    >
      {renderItem(item, index)}
    </SwipeRow>
  )
}
