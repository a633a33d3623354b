import {type ReactNode, type Ref, useState} from 'react'
import {FlatList, type FlatListProps} from 'react-native'
import type {RowAction} from './RowActions'
import {SwipeRow} from './SwipeRow'
import {HoldContext, useHeld} from './useHold'

interface SwipeListRows<T> {
  renderItem(item: T, index: number): ReactNode
  /** What lies behind a row. */
  renderHidden?: ((item: T, index: number) => ReactNode) | undefined
  /** The same for people who can't swipe. */
  actionsOf?: ((item: T, index: number) => readonly RowAction[]) | undefined
  /** How far rows open to the right (positive) or to the left (negative); 0 keeps that side shut. */
  leftOpenValue?: number | undefined
  rightOpenValue?: number | undefined
  onRowOpen?: ((key: string) => void) | undefined
  onGestureBegan?: ((key: string) => void) | undefined
}

export interface SwipeListProps<T>
  extends SwipeListRows<T>,
    Omit<FlatListProps<T>, 'renderItem' | 'keyExtractor' | 'data' | 'extraData'> {
  data: readonly T[]
  keyOf(item: T, index: number): string
  ref?: Ref<FlatList<T>> | undefined
  /** Shuts the open row: one of another list has opened. */
  shut?: boolean | undefined
}

/** A list whose rows slide aside, one at a time; scrolling shuts the open one. */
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
  shut = false,
  ...rest
}: SwipeListProps<T>) {
  const [openKey, setOpenKey] = useState<string>()
  const [isHeld, hold] = useHeld()
  if (shut && openKey !== undefined) setOpenKey(undefined)
  const rows = {renderItem, renderHidden, actionsOf, leftOpenValue, rightOpenValue, onRowOpen, onGestureBegan}
  return (
    <HoldContext value={hold}>
      <FlatList
        showsVerticalScrollIndicator={false}
        {...rest}
        {...(isHeld && {scrollEnabled: false})}
        data={data}
        keyExtractor={keyOf}
        onScrollBeginDrag={event => {
          setOpenKey(undefined)
          onScrollBeginDrag?.(event)
        }}
        renderItem={({item, index}) => {
          const key = keyOf(item, index)
          return <Row {...rows} item={item} index={index} rowKey={key} open={key === openKey} setOpenKey={setOpenKey} />
        }}
      />
    </HoldContext>
  )
}

interface RowProps<T> extends SwipeListRows<T> {
  item: T
  index: number
  rowKey: string
  open: boolean
  setOpenKey(key: string | undefined): void
}

// A component of its own, so that what a row shows is drawn anew only when its item changes.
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
