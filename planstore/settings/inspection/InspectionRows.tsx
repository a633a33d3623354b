import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {openInspection} from '../../core/openPlugins'
import {fetchGetDevSwitchInfo} from '../../core/services/inspection'
import {showFailure} from '../../core/showFailure'
import {useClickTracking} from '../../core/track/useClickTracking'
import type {DeviceRef} from '../../core/types'
import {type LoadedSwitches, showSwitch} from '../device/confirmSwitch'
import {MVItem} from '../rows/MVItem'
import {MVSwitchItem} from '../rows/MVSwitchItem'
import {LiveViewPermissionRow} from './LiveViewPermissionRow'
import {useInspectionSwitch} from './useInspectionSwitch'

interface InspectionRowsProps {
  camera: DeviceRef
  /** Passed on to the `vipStrategyInspectDetection` screen. */
  hasOtherStrategyDev?: unknown
  loaded: LoadedSwitches
  isEncrypted(): Promise<boolean>
}

const showSaveFailure = (failure: unknown) => showFailure(failure, t('error.operateFail'))

/** Settings rows for a camera's inspection. */
export function InspectionRows({camera, hasOtherStrategyDev, loaded, isEncrypted}: InspectionRowsProps) {
  const trackClick = useClickTracking({screen: 'inspectionStrategy', camera})
  const service = useInspectionSwitch(camera, 'inspection', {loaded, onFailed: showSaveFailure})
  const reports = useInspectionSwitch(camera, 'inspectionReports', {loaded, onFailed: showSaveFailure})
  const disabled = !service.on
  /** Fetches the other switches, so that saving them doesn't restore a permission withdrawn in another container. */
  async function readOthers() {
    const {authStatus, pushStatus} = await fetchGetDevSwitchInfo({deviceList: [camera]}, {quiet: true})
    if (authStatus) showSwitch(loaded, {name: 'liveViewAccess', on: authStatus === 'on'})
    if (pushStatus) showSwitch(loaded, {name: 'inspectionReports', on: pushStatus === 'on'})
    return {authStatus, pushStatus}
  }
  async function changeReports() {
    trackClick('vInspectionReportPushSetting')
    const isOn = !reports.on
    if ((await reports.change(isOn)) && !isOn) setTimeout(() => toast.info(t('switch.report.close.success')), 500)
  }
  return (
    <>
      <MVSwitchItem
        iconNode="setting_icon_xunjian1"
        mainTitle={t('switch.inspection')}
        subTitle={t('switch.inspection.tip')}
        value={service.on}
        elementId="vipStrategySetting_inspectionSwitch_7a79cd"
        onPress={() => void service.change(!service.on, readOthers)}
      />
      <LiveViewPermissionRow camera={camera} loaded={loaded} isEncrypted={isEncrypted} disabled={disabled} />
      <MVSwitchItem
        gray={disabled}
        mainTitle={t('switch.report')}
        value={reports.on}
        testID="pushSwitch"
        elementId="inspectionStrategy_device_inspectPush_9767b9"
        onPress={() => void changeReports()}
      />
      <MVItem
        gray={disabled}
        disabled={disabled}
        mainTitle={t('page.title.detection')}
        elementId="inspectionStrategy_device_SetDetect_96f75a"
        onPress={() => openInspection('vipStrategyInspectDetection', {...camera, hasOtherStrategyDev})}
      />
    </>
  )
}
