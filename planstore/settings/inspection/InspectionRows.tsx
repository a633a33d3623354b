import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {openInspection} from '../../core/openPlugins'
import {useClickTracking} from '../../core/track/useClickTracking'
import type {DeviceRef} from '../../core/types'
import type {LoadedSwitches} from '../device/showSwitch'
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

/** Delay of the toast after the loading overlay has closed. */
const TOAST_DELAY_MS = 500

/** Settings rows for a camera's inspection. */
export function InspectionRows({camera, hasOtherStrategyDev, loaded, isEncrypted}: InspectionRowsProps) {
  const trackClick = useClickTracking({screen: 'inspectionStrategy', camera})
  const service = useInspectionSwitch(camera, 'inspection', {loaded, failedKey: 'error.operateFail'})
  const reports = useInspectionSwitch(camera, 'inspectionReports', {loaded, failedKey: 'error.operateFail'})
  const disabled = !service.on

  async function changeReports() {
    trackClick('vInspectionReportPushSetting')
    const on = !reports.on
    const isSaved = await reports.change(on)
    if (isSaved && !on) setTimeout(() => toast.info(t('switch.report.close.success')), TOAST_DELAY_MS)
  }
  return (
    <>
      <MVSwitchItem
        iconNode="setting_icon_xunjian1"
        mainTitle={t('switch.inspection')}
        subTitle={t('switch.inspection.tip')}
        value={service.on}
        elementId="vipStrategySetting_inspectionSwitch_7a79cd"
        onPress={() => void service.change(!service.on)}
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
