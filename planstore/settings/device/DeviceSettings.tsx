import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {text} from '@app/runtime/read/fields'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {type RouteProp, useFocusEffect, useRoute} from '@react-navigation/native'
import {useCallback, useEffectEvent} from 'react'
import {StyleSheet, View} from 'react-native'
import {askForGuide} from '../../common/afterChange/agentGuide'
import {PageFrame} from '../../common/look/PageFrame'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {NoNetwork} from '../../common/NoNetwork'
import {MVItem} from '../../common/rows/MVItem'
import {MVSwitchItem} from '../../common/rows/MVSwitchItem'
import {deviceKey} from '../../core/devices'
import {useGo} from '../../core/go'
import {cameraOf} from '../../core/records/cameraOf'
import type {Routes} from '../../core/routes'
import {fetchDevicesStrategy} from '../../core/services/device'
import {GetDeviceEncryptMode} from '../../core/services/inspection'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useStoreTracking} from '../../core/track/useStoreTracking'
import type {DeviceRef} from '../../core/types'
import {supportToAiAgentSetting} from '../../core/versionGates'
import {InspectionRows} from '../inspection/InspectionRows'
import {useKnownMode} from '../mode/knownModes'
import {modeTitle} from '../mode/modes'
import {AgentSetting} from './AgentSetting'
import {AiTiles} from './AiTiles'
import {cameraFacts} from './cameraFacts'
import {PeopleRow, ShapeRow} from './ShapeRows'
import {StorageRow} from './StorageRow'
import {type SettingRow, settingRows} from './settingRows'
import {sureOf} from './sureOf'
import {useDeviceSwitches} from './useDeviceSwitches'
import {usePeople} from './usePeople'

const screen = 'vSetting'

/** The settings of a camera's cloud services. */
export function DeviceSettings() {
  const {params} = useRoute<RouteProp<Routes, 'vipStrategySetting'>>()
  const camera = cameraOf(params)
  return <SettingsOf key={deviceKey(camera)} camera={camera} params={params ?? {}} />
}

function SettingsOf({camera, params}: {camera: DeviceRef; params: Routes['vipStrategySetting']}) {
  const {colors} = usePluginTheme()
  const go = useGo()
  const {sendScreenClick} = useStoreTracking()
  const report = useLoadReport({screen})
  const {people, count} = usePeople()
  const knowsShapes = supportToAiAgentSetting()
  const enterFrom = text(params.enter_from)

  const {switches, isKnown, hasFailed, reload, change, set} = useDeviceSwitches(camera, {
    onLoaded({shapeDetection}) {
      report.ended(true)
      if (knowsShapes && shapeDetection !== undefined) void count()
    },
    onFailed: () => report.ended(false),
  })
  const askEncryption = () => GetDeviceEncryptMode(camera)
  const askFacts = async () =>
    camera.deviceId ? cameraFacts(await fetchDevicesStrategy({...camera, enterFrom, humanActivity: '0'})) : undefined
  const encryption = useLoad({load: askEncryption, reloadOnFocus: true})
  const facts = useLoad({load: askFacts, reloadOnFocus: true})
  const guide = useLoad({load: () => askForGuide(camera), reloadOnFocus: true})
  const reloadAll = () => Promise.all([reload(), encryption.reload(), facts.reload(), guide.reload()])
  const mode = useKnownMode(camera) ?? switches.mode

  const seen = useEffectEvent(() =>
    report.seen({
      v_app_enter_from: enterFrom,
      device_code: camera.deviceId,
      v_product_id: camera.productId,
      deviceInfo: camera,
    }),
  )
  useFocusEffect(useCallback(() => seen(), []))

  /** Who can't be told warns: the data costs money. */
  async function hasDataCard() {
    try {
      return (await sureOf(facts, askFacts))?.hasDataCard ?? false
    } catch (failure) {
      reportError(failure)
      return true
    }
  }
  function setFilter(on: boolean) {
    sendScreenClick({
      v_screen_name: screen,
      v_element_id: `vSettings_message_filter_Turn${on ? 'On' : 'Off'}`,
      ...facts.data?.described,
    })
    void set('messageFilter', on)
  }

  function draw(row: SettingRow) {
    switch (row.row) {
      case 'storage':
        return (
          <StorageRow
            on={row.on}
            isKnown={isKnown}
            hasDataCard={hasDataCard}
            endsDetection={Object.keys(switches.ai).length > 0}
            set={(on, failedKey) => set('storage', on, failedKey)}
          />
        )
      case 'mode':
        return (
          <MVItem
            gray={row.off}
            disabled={row.off}
            mainTitle={t('mode_cloud_storage_mode_title')}
            extra={modeTitle(row.mode)}
            onPress={() => go({route: 'cloudStorageModeSetting', params: {deviceList: [camera]}})}
          />
        )
      case 'ai':
        return (
          <View style={{backgroundColor: colors.c43}}>
            <MVItem
              disabled
              noDivider
              gray={row.off}
              arrow={false}
              mainTitle={t('service.ai.detection')}
              subTitle={t('switch.ai.tip')}
            />
            <View style={styles.tiles}>
              <AiTiles
                objects={row.objects}
                off={row.off}
                pictureId="intelligent_setting_a99ee9"
                elementId={place => `vipStrategySetting_AI_458a46_${place}`}
                onPress={(name, on) => void set(name, on)}
              />
            </View>
          </View>
        )
      case 'aiInsight':
        return (
          <MVSwitchItem
            gray={row.off}
            mainTitle={t('service_banner_descriptive_alerts')}
            value={row.on}
            testID="setting-aiInsight"
            elementId="vipStrategySetting_aiInsight_ibecb6"
            onPress={() => row.off || void set('aiInsight', !row.on)}
          />
        )
      case 'messageFilter':
        return (
          <MVSwitchItem
            gray={row.off}
            mainTitle={t('service_smart_alert_filter_name')}
            subTitle={t('service_setting_ai_message_filter_switch_explain')}
            value={row.on}
            testID="setting-messagePushFilterSwitch"
            elementId="vipStrategySetting_messagePushFilterSwitch_ijhcb6"
            onPress={() => row.off || setFilter(!row.on)}
          />
        )
      case 'agent':
        return (
          <AgentSetting
            camera={camera}
            off={row.off}
            onOpen={isSetUp =>
              sendScreenClick({v_screen_name: screen, v_element_id: isSetUp ? 'vViewAgent' : 'vActivateAgent'})
            }
          />
        )
      case 'shapeDetection':
        return <ShapeRow on={row.on} off={row.off} onPress={() => void set('shapeDetection', !row.on)} />
      case 'people':
        return <PeopleRow count={row.count} off={row.off} />
      case 'inspection':
        return (
          <InspectionRows
            camera={camera}
            hasOtherStrategyDev={params.hasOtherStrategyDev}
            inspection={row}
            isEncrypted={() => sureOf(encryption, askEncryption)}
            onChange={fields =>
              change(known => ({...known, inspection: known.inspection && {...known.inspection, ...fields}}))
            }
          />
        )
    }
  }

  const rows = settingRows({...switches, mode}, {needsAgent: guide.data?.needAiAgentGuide, people, knowsShapes})
  return (
    <PageFrame background={colors.c43} header={<Header />} scroll={false}>
      <TrackedScrollView contentContainerStyle={styles.content}>
        <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
          {t('button.setting')}
        </AppText>
        {rows.map(row => (
          <View key={row.row}>{draw(row)}</View>
        ))}
        {hasFailed && <NoNetwork onRefresh={() => void reloadAll()} />}
      </TrackedScrollView>
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  content: {paddingBottom: 40},
  title: {marginHorizontal: 20, marginVertical: 12, fontWeight: 'bold'},
  tiles: {paddingHorizontal: 20, paddingBottom: 16},
})
