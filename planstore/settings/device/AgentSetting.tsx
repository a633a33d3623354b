import {parseString} from '@app/runtime/parse/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {BusinessUiIcon} from '../../common/look/BusinessUiIcon'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {parseRecords} from '../../core/records/fields'
import {GetUserDeviceAgentConfig} from '../../core/services/device'
import {businessText} from '../../core/texts/businessText'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {DeviceRef} from '../../core/types'
import {openAgentPage} from '../guide/openAgentPage'
import {parseAgentScene} from '../guide/parseAgentScene'
import {MVItem} from '../rows/MVItem'

interface Agent {
  isSetUp: boolean
  label: string
}

async function fetchAgent(camera: DeviceRef): Promise<Agent> {
  const {devices} = await GetUserDeviceAgentConfig({devices: [pickDeviceRef(camera)]})
  const agents = parseRecords(devices)
  const isSetUp = agents.some(({status}) => status === 'EXISTED')
  if (!isSetUp) return {isSetUp, label: businessText('add_device_free_cloud_unactivated')}
  const [agent] = agents
  const location = parseString(agent?.scene)
  return {isSetUp, label: parseString(agent?.sceneName) || parseAgentScene({location}).name}
}

interface AgentSettingProps {
  camera: DeviceRef
  disabled: boolean
}

/** Row that shows whether a camera has an AI agent and opens the agent or its setup. */
export function AgentSetting({camera, disabled}: AgentSettingProps) {
  const {colors, isRTL} = usePluginTheme()
  const {data: agent} = useLoad<Agent>({load: () => fetchAgent(camera), reloadOnFocus: true})
  const {sendScreenClick} = usePlanTracking()
  function openAgent() {
    const isSetUp = agent?.isSetUp === true
    sendScreenClick({v_screen_name: 'vSetting', v_element_id: isSetUp ? 'vViewAgent' : 'vActivateAgent'})
    openAgentPage(isSetUp ? 'AgentScenarioConfig' : 'AISmartSceneIndex', camera)
  }
  const title = businessText('znt_entry_name')
  return (
    <MVItem
      // Only the label at the end responds to taps.
      disabled
      gray={disabled}
      arrow={false}
      mainTitle={title}
      subTitle={businessText('plan_activation_agent_care_strategy_description')}
      extraStyle={styles.side}
      extra={
        <TouchableView
          elementId="vas_agentSetting_settingRowRight_37d7h9"
          aria-label={[title, agent?.label].filter(Boolean).join(', ')}
          disabled={disabled}
          hitSlop={12}
          style={styles.button}
          onPress={openAgent}
        >
          <AppText size={14} color={agent?.isSetUp === false ? colors.c10 : colors.c41} style={styles.label}>
            {agent?.label}
          </AppText>
          <BusinessUiIcon name="common_icon_more" size={20} color={colors.c41} style={isRTL && styles.mirrored} />
        </TouchableView>
      }
    />
  )
}

const styles = StyleSheet.create({
  side: {maxWidth: '45%'},
  button: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 28},
  label: {flexShrink: 1},
  mirrored: {transform: [{scaleX: -1}]},
})
