import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {View} from 'react-native'
import {CardText} from '../../common/CardText'

export interface SceneSummaryProps {
  /** Whether the device supports the scene's condition. */
  canCreate: boolean
  condition?: string
  deviceName?: string
  /** Whether the user still has to choose a device for the scene. */
  hasDeviceChoice: boolean
}

/** Summary of a scene that the user asked for, or the reason why the agent can't create it. */
export function SceneSummary({canCreate, condition, deviceName, hasDeviceChoice}: SceneSummaryProps) {
  const {blank} = getPunctuation()
  if (!canCreate)
    return (
      <View>
        {deviceName ? <CardText bold>{deviceName}</CardText> : null}
        <CardText>{t('ai_agent_scene_device_disable')}</CardText>
      </View>
    )
  return (
    <View>
      <CardText bold>{t('ai_agent_scene_title')}</CardText>
      {condition ? <CardText>{t('ai_agent_scene_condition') + blank + condition}</CardText> : null}
      {deviceName ? <CardText>{t('ai_agent_scene_condition_device') + blank + deviceName}</CardText> : null}
      {hasDeviceChoice && <CardText>{t('ai_agent_scene_condition_select_device')}</CardText>}
    </View>
  )
}
