import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {useNavigate} from '../../core/navigation'
import type {DeviceRef} from '../../core/types'
import {InspectionRows} from '../inspection/InspectionRows'
import {formatModeTitle} from '../mode/cloudModes'
import {MVItem} from '../rows/MVItem'
import {MVSwitchItem} from '../rows/MVSwitchItem'
import {AgentSetting} from './AgentSetting'
import type {SettingRow} from './buildSettingRows'
import {DetectionTiles} from './DetectionTiles'
import {PeopleRow, ShapeDetectionRow} from './ShapeRows'
import {StorageRow} from './StorageRow'
import type {DeviceSettingsState} from './useDeviceSettings'

interface SettingRowViewProps {
  row: SettingRow
  camera: DeviceRef
  settings: DeviceSettingsState
  /** Passed on to the screen that lists what is inspected. */
  hasOtherStrategyDev?: unknown
}

export function SettingRowView({row, camera, settings, hasOtherStrategyDev}: SettingRowViewProps) {
  const go = useNavigate()
  const {set, busyNames} = settings
  switch (row.kind) {
    case 'storage':
      return (
        <StorageRow
          on={row.on}
          disabled={row.disabled}
          isBusy={busyNames.includes('storage')}
          usesMobileData={settings.usesMobileData}
          endsDetection={row.endsDetection}
          set={(on, failedKey) => set('storage', on, failedKey)}
        />
      )
    case 'mode':
      return (
        <MVItem
          gray={row.disabled}
          disabled={row.disabled}
          mainTitle={t('mode_cloud_storage_mode_title')}
          extra={formatModeTitle(row.mode)}
          onPress={() => go({route: 'cloudStorageModeSetting', params: {deviceList: [camera]}})}
        />
      )
    case 'ai':
      return <DetectionRow row={row} set={set} busyNames={busyNames} />
    case 'aiInsight':
      return (
        <MVSwitchItem
          gray={row.disabled}
          mainTitle={t('service_banner_descriptive_alerts')}
          value={row.on}
          busy={busyNames.includes('aiInsight')}
          testID="setting-aiInsight"
          elementId="vipStrategySetting_aiInsight_ibecb6"
          onPress={() => void set('aiInsight', !row.on)}
        />
      )
    case 'messageFilter':
      return (
        <MVSwitchItem
          gray={row.disabled}
          mainTitle={t('service_smart_alert_filter_name')}
          subTitle={t('service_setting_ai_message_filter_switch_explain')}
          value={row.on}
          busy={busyNames.includes('messageFilter')}
          testID="setting-messagePushFilterSwitch"
          elementId="vipStrategySetting_messagePushFilterSwitch_ijhcb6"
          onPress={() => settings.setFilter(!row.on)}
        />
      )
    case 'agent':
      return <AgentSetting camera={camera} disabled={row.disabled} />
    case 'shapeDetection':
      return (
        <ShapeDetectionRow
          on={row.on}
          disabled={row.disabled}
          busy={busyNames.includes('shapeDetection')}
          onPress={() => void set('shapeDetection', !row.on)}
        />
      )
    case 'people':
      return <PeopleRow count={row.count} disabled={row.disabled} />
    case 'inspection':
      return (
        <InspectionRows
          camera={camera}
          hasOtherStrategyDev={hasOtherStrategyDev}
          loaded={settings.loaded}
          isEncrypted={settings.isEncrypted}
        />
      )
  }
}

interface DetectionRowProps extends Pick<DeviceSettingsState, 'set' | 'busyNames'> {
  row: Extract<SettingRow, {kind: 'ai'}>
}

/** Row with the objects that the camera can detect. */
function DetectionRow({row, set, busyNames}: DetectionRowProps) {
  const {c43} = usePluginTheme().colors
  return (
    <View style={{backgroundColor: c43}}>
      <MVItem
        disabled
        noDivider
        gray={row.disabled}
        arrow={false}
        mainTitle={t('service.ai.detection')}
        subTitle={t('switch.ai.tip')}
      />
      <View style={styles.tiles}>
        <DetectionTiles
          objects={row.objects}
          disabled={row.disabled}
          busyNames={busyNames}
          imageId="intelligent_setting_a99ee9"
          elementId={index => `vipStrategySetting_AI_458a46_${index}`}
          onPress={(name, on) => void set(name, on)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({tiles: {paddingHorizontal: 20, paddingBottom: 16}})
