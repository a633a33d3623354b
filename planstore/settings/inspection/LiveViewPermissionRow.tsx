import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {ConfirmModal} from '../../common/look/ConfirmModal'
import {fetchGetDevSwitchInfo} from '../../core/services/inspection'
import {showFailure} from '../../core/showFailure'
import type {DeviceRef} from '../../core/types'
import {MVSwitchItemWithTitleButton} from '../rows/MVSwitchItemWithTitleButton'
import {DevicePasswordDialog} from './DevicePasswordDialog'
import {InspectionChecksSheet} from './InspectionChecksSheet'
import {useInspectionClickTracking} from './useInspectionClickTracking'
import {useInspectionSwitch} from './useInspectionSwitch'

interface LiveViewPermissionRowProps {
  camera: DeviceRef
  on: boolean
  /** Whether the camera encrypts its recordings. If so, its password is required to allow access to the live view. */
  isEncrypted(): Promise<boolean>
  disabled: boolean
  onChange(on: boolean, saving: Promise<unknown>): Promise<void>
}

/** Settings row that controls whether the inspection may access the live view. */
export function LiveViewPermissionRow({camera, on, isEncrypted, disabled, onChange}: LiveViewPermissionRowProps) {
  const click = useInspectionClickTracking(camera)
  const [question, setQuestion] = useState<'password' | 'refuse'>()
  const [isExplained, setExplained] = useState(false)
  const onFailed = (failure: unknown) => showFailure(failure, t('switch.screen.premission.failure'))
  const permission = useInspectionSwitch(camera, 'authStatus', {on, onChange, onFailed})
  const isShownOn = question ? question === 'password' : permission.on

  async function press() {
    click('vScreenAuthorizationSetting')
    if (isShownOn) return setQuestion('refuse')
    try {
      if (await isEncrypted()) setQuestion('password')
      else await permission.change(true)
    } catch (failure) {
      reportError(failure)
      onFailed(failure)
    }
  }
  async function refuse() {
    setQuestion(undefined)
    if (await permission.change(false)) setTimeout(() => toast.info(t('switch.screen.premission.success')), 300)
  }
  async function allow() {
    setQuestion(undefined)
    if (await permission.change(true)) fetchGetDevSwitchInfo({deviceList: [camera]}, {quiet: true}).catch(reportError)
  }

  const title = t('switch.screen.premission')
  return (
    <>
      <MVSwitchItemWithTitleButton
        gray={disabled}
        mainTitle={title}
        value={isShownOn}
        testID="screenSwitch"
        elementId="InspectionStrategy_switchSet_69eea8"
        titleButton={{
          icon: 'setting_icon_tip',
          disabled,
          elementId: 'inspectionStrategy_device_inspectSetup_bcc2a7',
          testID: 'screen-introduce',
          onPress: () => setExplained(true),
        }}
        onPress={() => void press()}
      />
      <ConfirmModal
        visible={question === 'refuse'}
        title={title}
        content={t('switch.screen.premission.tip')}
        cancelText={t('button.cancel')}
        conFirmText={t('button.ok')}
        cancel_id="inspectionStrategy_premissionCancel_82cd27"
        confirm_id="inspectionStrategy_premissionCancel_806787"
        onCancel={() => setQuestion(undefined)}
        onConfrim={() => void refuse()}
      />
      <DevicePasswordDialog
        visible={question === 'password'}
        deviceId={camera.deviceId}
        onCancel={() => setQuestion(undefined)}
        onConfirm={() => void allow()}
      />
      <InspectionChecksSheet visible={isExplained} onClose={() => setExplained(false)} />
    </>
  )
}
