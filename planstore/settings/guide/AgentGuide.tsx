import {useLoad} from '@app/runtime/screen/useLoad'
import {checkDeviceAgent} from '../../core/services/business'
import type {DeviceRef} from '../../core/types'
import {useCover} from '../../core/useCover'
import {AgentCard} from './AgentCard'
import {AgentSetup} from './AgentSetup'
import {agentScene} from './agentScene'
import {DoneButton} from './DoneButton'
import {GuideFrame} from './GuideFrame'
import {openAgentPage} from './openAgentPage'

/** Whether the camera has an agent or still needs one to be set up. */
export type AgentState = 'claim_success' | 'setup_guide'

interface AgentGuideProps {
  camera: DeviceRef
  /** Whether to show the agent. Otherwise, the screen only reports a success. */
  isAgentGuide: boolean
  successTitle: string
  setupTitle: string
  onInitComplete(state: AgentState): void
  onDone(): void
  /** `onViewAgent`, `onActivate` and `onAutoJump` are called just before the agent's screen opens. */
  onViewAgent(): void
  onActivate(): void
  onAutoJump(): void
  onBackPress(): void
}

async function askAgent({deviceId, channelId, productId = ''}: DeviceRef) {
  const pid = productId === '-1' ? '' : productId
  const {hasConfig, agents} = await checkDeviceAgent({did: deviceId, pid, cid: channelId})
  return hasConfig === true
    ? {state: 'claim_success' as const, scene: agentScene(agents)}
    : {state: 'setup_guide' as const}
}

/**
 * Success screen that also shows the camera's agent, or leads to setting one up. Without a response about the agent, it
 * only shows the success.
 */
export function AgentGuide({camera, isAgentGuide, successTitle, setupTitle, ...on}: AgentGuideProps) {
  const {data: agent, status} = useLoad({
    load: async () => (isAgentGuide ? askAgent(camera) : undefined),
    onLoaded: agent => agent && on.onInitComplete(agent.state),
  })
  useCover(isAgentGuide && status === 'loading')
  const open = (tell: () => void, page: Parameters<typeof openAgentPage>[0]) => () => {
    tell()
    openAgentPage(page, camera)
  }
  if (agent?.state === 'setup_guide')
    return (
      <GuideFrame title={setupTitle} onBackPress={on.onBackPress}>
        <AgentSetup
          onActivate={open(on.onActivate, 'AISmartSceneIndex')}
          onTimeout={open(on.onAutoJump, 'AISmartSceneIndex')}
        />
      </GuideFrame>
    )
  return (
    <GuideFrame title={successTitle} onBackPress={on.onBackPress}>
      <DoneButton
        elementId={agent ? 'vas_agentGuideClaimSuccess_done_37d7h9' : 'vas_agentGuide_done_37d7h9'}
        onPress={on.onDone}
      />
      {agent && <AgentCard scene={agent.scene} onView={open(on.onViewAgent, 'AgentScenarioConfig')} />}
    </GuideFrame>
  )
}
