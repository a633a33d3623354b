import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {fetchGuideDecision} from './agentGuide'

const {frontDoor} = sampleCameras
/** Belongs to another user, but its plan includes descriptive alerts, too. */
const ofOtherUser = sampleCameras.withPetCare

test.each([
  ['shows the AI agent guide to the owner of a camera whose plan includes descriptive alerts', frontDoor, true],
  ["doesn't show the AI agent guide to a user who isn't the camera's owner", ofOtherUser, false],
])('%s', async (_case, camera, needAiAgentGuide) => {
  await signIn()
  expect(await fetchGuideDecision(camera)).toEqual({needAiAgentGuide, needShapeDetectionGuide: false})
})

test('shows no guide for a camera that is known to be shared, without a request', async () => {
  const phone = await signIn()
  const guides = await fetchGuideDecision(frontDoor, {isShare: true})
  expect(guides).toEqual({needAiAgentGuide: false, needShapeDetectionGuide: false})
  expect(phone.requests()).toEqual([])
})
