import {fireEvent, render, screen} from '@testing-library/react'
import {type AccessibilityActionEvent, Text} from 'react-native'
import {expect, test, vi} from 'vitest'
import {useRowActionProps} from './RowActions'
import {SortableList} from './SortableList'
import {SwipeRow} from './SwipeRow'
import {Touchable} from './Touchable'

/** Row with a button for each action that a screen reader offers on it, such as "Movie: Delete". */
function Row({name}: {name: string}) {
  const {accessibilityActions = [], onAccessibilityAction} = useRowActionProps()
  return accessibilityActions.map(({name: actionName}) => (
    <Text
      key={actionName}
      onPress={() => onAccessibilityAction?.({nativeEvent: {actionName}} as AccessibilityActionEvent)}
    >
      {`${name}: ${actionName}`}
    </Text>
  ))
}

/** Renders a list with the rows a, b and c. Returns the handler that receives their new order. */
function renderSortableList() {
  const onDragEnd = vi.fn()
  render(
    <SortableList
      data={['a', 'b', 'c']}
      keyOf={name => name}
      onDragEnd={onDragEnd}
      renderItem={name => <Row name={name} />}
    />,
  )
  return onDragEnd
}

test.each([
  ['c: move up', ['a', 'c', 'b']],
  ['a: move down', ['b', 'a', 'c']],
])('screen readers can reorder rows: %s', (action, newOrder) => {
  const onDragEnd = renderSortableList()
  fireEvent.click(screen.getByText(action))
  expect(onDragEnd).toHaveBeenCalledExactlyOnceWith(newOrder)
})

test("the first row can't be moved up, nor the last one down", () => {
  renderSortableList()
  expect(screen.queryByText('a: move up')).toBeNull()
  expect(screen.queryByText('c: move down')).toBeNull()
})

const rowWithDeleteButton = (isOpen: boolean, onDelete = () => {}) => (
  <SwipeRow
    rightOpenValue={-75}
    open={isOpen}
    onOpenChange={() => {}}
    hidden={<Touchable aria-label="Delete" onPress={onDelete} />}
    actions={[{label: 'Delete', onPress: onDelete}]}
  >
    <Row name="Movie" />
  </SwipeRow>
)

test('screen readers find the buttons behind a row only while it is open', () => {
  const {rerender} = render(rowWithDeleteButton(false))
  expect(screen.queryByRole('button', {name: 'Delete'})).toBeNull()
  rerender(rowWithDeleteButton(true))
  expect(screen.getByRole('button', {name: 'Delete'})).toBeTruthy()
})

test('screen readers offer the buttons behind a closed row as actions', () => {
  const onDelete = vi.fn()
  render(rowWithDeleteButton(false, onDelete))
  fireEvent.click(screen.getByText('Movie: Delete'))
  expect(onDelete).toHaveBeenCalledOnce()
})
