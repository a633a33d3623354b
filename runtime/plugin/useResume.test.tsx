import {mockSignedInHost, openTestPlugin} from '@app/workbench/test/openTestPlugin'
import {useState} from 'react'
import {Text} from 'react-native'
import {test} from 'vitest'
import {useResume} from './useResume'

function ResumeCounter() {
  const [resumes, setResumes] = useState(0)
  useResume(() => setResumes(resumes + 1))
  return <Text>Resumed {resumes} times</Text>
}

test('calls the listener only in the container that is back in front', async () => {
  mockSignedInHost()
  const routes = {First: async () => ResumeCounter}
  const covered = openTestPlugin({containerKey: 'covered', routes})
  const front = openTestPlugin({containerKey: 'front', routes})
  await covered.findByText('Resumed 0 times')
  await front.findByText('Resumed 0 times')
  front.cover()
  front.uncover()
  front.getByText('Resumed 1 times')
  covered.getByText('Resumed 0 times')
})
