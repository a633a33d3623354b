import {fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useRowActionProps} from './RowActions'
import {SortableList} from './SortableList'
import {SwipeRow} from './SwipeRow'
import {Touchable} from './Touchable'

/** Shows the accessibility actions that a screen reader offers on this row. */
function Row({name}: {name: string}) {
  const {accessibilityActions = [], onAccessibilityAction} = useRowActionProps()
  return accessibilityActions.map(({name: action}) => (
    <Text key={action} onPress={() => onAccessibilityAction?.({nativeEvent: {actionName: action}} as never)}>
      {`${name}: ${action}`}
    </Text>
  ))
}

test('reorders rows with accessibility actions, without a drag', () => {
  const onDragEnd = vi.fn()
  render(
    <SortableList
      data={['a', 'b', 'c']}
      keyOf={name => name}
      onDragEnd={onDragEnd}
      renderItem={name => <Row name={name} />}
    />,
  )
  expect([screen.queryByText('a: move up'), screen.queryByText('c: move down')]).toEqual([null, null])
  fireEvent.click(screen.getByText('c: move up'))
  fireEvent.click(screen.getByText('a: move down'))
  expect(onDragEnd.mock.calls).toEqual([[['a', 'c', 'b']], [['b', 'a', 'c']]])
})

test('screen readers find the buttons behind a row only while it is open, but always offer them as actions', () => {
  const onDelete = vi.fn()
  const row = (open: boolean) => (
    <SwipeRow
      rightOpenValue={-75}
      open={open}
      onOpenChange={() => {}}
      hidden={<Touchable aria-label="Delete" onPress={onDelete} />}
      actions={[{label: 'Delete', onPress: onDelete}]}
    >
      <Row name="Movie" />
    </SwipeRow>
  )
  const {rerender} = render(row(false))
  expect(screen.queryByRole('button', {name: 'Delete'})).toBeNull()
  fireEvent.click(screen.getByText('Movie: Delete'))
  expect(onDelete).toHaveBeenCalledOnce()
  rerender(row(true))
  screen.getByRole('button', {name: 'Delete'})
})
