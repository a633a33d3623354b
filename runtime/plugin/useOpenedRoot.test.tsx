import {mockSignedInHost, openTestPlugin} from '@app/workbench/test/openTestPlugin'
import {Text} from 'react-native'
import {beforeEach, test} from 'vitest'
import {useRoot} from './useRoot'

beforeEach(() => void mockSignedInHost())

const Position = () => <Text>{useRoot().isInFront ? 'In front' : 'Covered'}</Text>
const openPosition = (containerKey: number) => openTestPlugin({containerKey, routes: {First: async () => Position}})

test('marks a container as covered while another page is open on top', async () => {
  const container = openPosition(1)
  await container.findByText('In front')
  container.cover()
  container.getByText('Covered')
  container.uncover()
  container.getByText('In front')
})

test('marks a container as covered when another one opens, even without an event from the host', async () => {
  const container = openPosition(1)
  await container.findByText('In front')
  openPosition(2)
  await container.findByText('Covered')
})

test('ignores events about another container, also if its key is 0', async () => {
  const covered = openPosition(1)
  const front = openPosition(0)
  await covered.findByText('Covered')
  front.cover()
  front.uncover()
  covered.getByText('Covered')
})
