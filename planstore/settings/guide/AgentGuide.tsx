import {useLoad} from '@app/runtime/screen/useLoad'
import {checkDeviceAgent} from '../../core/services/business'
import type {DeviceRef} from '../../core/types'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {AgentCard} from './AgentCard'
import {AgentSetupCountdown} from './AgentSetupCountdown'
import {DoneButton} from './DoneButton'
import {GuideFrame} from './GuideFrame'
import {openAgentPage} from './openAgentPage'
import {type AgentScene, parseAgentScene} from './parseAgentScene'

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
  /** `onViewAgent`, `onActivate` and `onAutoJump` are called just before the host app opens the agent. */
  onViewAgent(): void
  onActivate(): void
  onAutoJump(): void
  onBackPress(): void
}

type Agent = {state: 'claim_success'; scene: AgentScene} | {state: 'setup_guide'}

async function fetchAgent({deviceId, channelId, productId = ''}: DeviceRef): Promise<Agent> {
  const pid = productId === '-1' ? '' : productId
  const {hasConfig, agents} = await checkDeviceAgent({did: deviceId, pid, cid: channelId})
  if (hasConfig !== true) return {state: 'setup_guide'}
  return {state: 'claim_success', scene: parseAgentScene(agents)}
}

/**
 * Success screen that also shows the camera's agent, or leads to setting one up. Without a response about the agent, it
 * only shows the success.
 */
export function AgentGuide({
  camera,
  isAgentGuide,
  successTitle,
  setupTitle,
  onInitComplete,
  onDone,
  onViewAgent,
  onActivate,
  onAutoJump,
  onBackPress,
}: AgentGuideProps) {
  const {data: agent, status} = useLoad({
    load: async () => (isAgentGuide ? fetchAgent(camera) : undefined),
    onLoaded(agent) {
      if (agent) onInitComplete(agent.state)
    },
  })
  useLoadingOverlay(isAgentGuide && status === 'loading')

  if (agent?.state === 'setup_guide')
    return (
      <GuideFrame title={setupTitle} onBackPress={onBackPress}>
        <AgentSetupCountdown
          onActivate={() => {
            onActivate()
            openAgentPage('AISmartSceneIndex', camera)
          }}
          onTimeout={() => {
            onAutoJump()
            openAgentPage('AISmartSceneIndex', camera)
          }}
        />
      </GuideFrame>
    )
  return (
    <GuideFrame title={successTitle} onBackPress={onBackPress}>
      <DoneButton
        elementId={agent ? 'vas_agentGuideClaimSuccess_done_37d7h9' : 'vas_agentGuide_done_37d7h9'}
        onPress={onDone}
      />
      {agent && (
        <AgentCard
          scene={agent.scene}
          onView={() => {
            onViewAgent()
            openAgentPage('AgentScenarioConfig', camera)
          }}
        />
      )}
    </GuideFrame>
  )
}
