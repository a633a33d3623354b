import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {openInspection} from '../../core/navigation'
import {fetchGetDevSwitchInfo} from '../../core/services/inspection'
import {showFailure} from '../../core/showFailure'
import type {DeviceRef} from '../../core/types'
import {MVItem} from '../rows/MVItem'
import {MVSwitchItem} from '../rows/MVSwitchItem'
import {LiveViewPermissionRow} from './LiveViewPermissionRow'
import {useInspectionClickTracking} from './useInspectionClickTracking'
import {useInspectionSwitch} from './useInspectionSwitch'

export interface InspectionSettings {
  on: boolean
  /** Whether health reports are sent as notifications. */
  push: boolean
  liveView: boolean
}

interface InspectionRowsProps {
  camera: DeviceRef
  /** Passed on to the `vipStrategyInspectDetection` screen. */
  hasOtherStrategyDev?: unknown
  inspection: InspectionSettings
  isEncrypted(): Promise<boolean>
  /** Updates the given fields. With `saving`, waits for that request and rejects if the change wasn't saved. */
  onChange(fields: Partial<InspectionSettings>, saving?: Promise<unknown>): Promise<void>
}

const showSaveFailure = (failure: unknown) => showFailure(failure, t('error.operateFail'))

/** Settings rows for a camera's inspection. */
export function InspectionRows({camera, hasOtherStrategyDev, inspection, isEncrypted, onChange}: InspectionRowsProps) {
  const trackClick = useInspectionClickTracking(camera)
  const service = useInspectionSwitch(camera, 'inspectSwitch', {
    on: inspection.on,
    onChange: (on, saving) => onChange({on}, saving),
    onFailed: showSaveFailure,
  })
  const reports = useInspectionSwitch(camera, 'pushStatus', {
    on: inspection.push,
    onChange: (push, saving) => onChange({push}, saving),
    onFailed: showSaveFailure,
  })
  const disabled = !service.on
  /** Fetches the other switches, so that saving them doesn't restore a permission withdrawn in another container. */
  async function readOthers() {
    const {authStatus, pushStatus} = await fetchGetDevSwitchInfo({deviceList: [camera]}, {quiet: true})
    void onChange({
      ...(authStatus && {liveView: authStatus === 'on'}),
      ...(pushStatus && {push: pushStatus === 'on'}),
    })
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
      <LiveViewPermissionRow
        camera={camera}
        on={inspection.liveView}
        isEncrypted={isEncrypted}
        disabled={disabled}
        onChange={(liveView, saving) => onChange({liveView}, saving)}
      />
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
