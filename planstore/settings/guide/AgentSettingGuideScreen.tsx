import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useEffect, useEffectEvent, useState} from 'react'
import {resetTo} from '../../common/planChange/payNavigation'
import {gotoAppIndex} from '../../core/bridge'
import {useContainer} from '../../core/containers'
import {isAddDeviceFreeTrialActivate} from '../../core/entryPoints'
import {useGoBackOrExit} from '../../core/navigation'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import {KeepUserAction} from '../../core/services/resources'
import {useLoadReport} from '../../core/track/useLoadReport'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import {useScreenParams} from '../../core/useScreenParams'
import {AgentGuide, type AgentState} from './AgentGuide'
import {guideTexts, parseGuideReason} from './guideTexts'

/** Delay in milliseconds before the store moves on to the camera's screen. By then, the agent's screen covers it. */
const LEAVE_DELAY_MS = 3000

/** Screen that leads from a camera's new plan to its AI agent. */
export function AgentSettingGuideScreen() {
  const params = useScreenParams<'AIAgentSettingGuide'>()
  const {needAiAgentGuide = true, needShapeDetectionGuide = true, pageType} = params
  const {deviceId, channelId, productId} = toDeviceRef(params)
  const reason = parseGuideReason(pageType)
  const {success, setup, screen} = guideTexts[reason]
  const container = useContainer()
  const leave = useGoBackOrExit()
  const {sendScreenClick} = usePlanTracking()
  const [state, setState] = useState<AgentState>()
  const v_screen_name = `${screen}With${state === 'claim_success' ? 'Activated' : 'Unactivated'}Agent`
  const report = useLoadReport({screen: v_screen_name})

  const trackView = useEffectEvent(() => {
    report.viewed()
    report.contentShown('network')
  })
  useEffect(() => {
    if (state) trackView()
  }, [state])
  useOnMount(() => {
    if (!needShapeDetectionGuide) return
    // Saves the question about body shapes for later.
    KeepUserAction({deviceId, productId, popType: 'chooseConfirm'}).catch(reportError)
  })

  function openCamera() {
    // Unlike other screens, this one passes true if no body-shape guide is due. No screen reads the parameter yet.
    const isNeedShapeDetectionModal = reason !== 'enable' && !needShapeDetectionGuide
    const device = {deviceId, channelId, productId, rnKey: container.key}
    resetTo(container, [{name: 'vipStrategyServiceDetail', params: {...device, isNeedShapeDetectionModal}}])
  }
  const openCameraAfter = useDelayedCall(openCamera)
  const openCameraSoon = () => openCameraAfter(LEAVE_DELAY_MS)
  function trackTap(v_element_id: string) {
    if (state) sendScreenClick({v_screen_name, v_element_id})
  }
  return (
    <AgentGuide
      camera={{deviceId, channelId, productId}}
      isAgentGuide={needAiAgentGuide}
      successTitle={t(success)}
      setupTitle={t(setup)}
      onInitComplete={setState}
      onDone={() => {
        if (isAddDeviceFreeTrialActivate(container.launch)) gotoAppIndex().catch(reportError)
        else openCamera()
      }}
      onViewAgent={() => {
        trackTap('vViewAgent')
        openCameraSoon()
      }}
      onActivate={() => {
        trackTap('vActivateAgent')
        openCameraSoon()
      }}
      onAutoJump={openCameraSoon}
      onBackPress={leave}
    />
  )
}
