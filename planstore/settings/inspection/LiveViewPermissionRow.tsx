import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useFocusedRaceGuard} from '@app/runtime/screen/useFocusedRaceGuard'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {ConfirmModal} from '../../common/look/ConfirmModal'
import {fetchGetDevSwitchInfo} from '../../core/services/inspection'
import {showFailure} from '../../core/showFailure'
import {useClickTracking} from '../../core/track/useClickTracking'
import type {DeviceRef} from '../../core/types'
import type {LoadedSwitches} from '../device/showSwitch'
import {MVSwitchItemWithTitleButton} from '../rows/MVSwitchItemWithTitleButton'
import {DevicePasswordDialog} from './DevicePasswordDialog'
import {InspectionChecksSheet} from './InspectionChecksSheet'
import {useInspectionSwitch} from './useInspectionSwitch'

/** Delay of the toast after the loading overlay has closed. */
const TOAST_DELAY_MS = 300

const failedKey = 'switch.screen.premission.failure'

interface LiveViewPermissionRowProps {
  camera: DeviceRef
  loaded: LoadedSwitches
  /** Whether the camera encrypts its recordings. If so, its password is required to allow access to the live view. */
  isEncrypted(): Promise<boolean>
  disabled: boolean
}

/** Settings row that controls whether the inspection may access the live view. */
export function LiveViewPermissionRow({camera, loaded, isEncrypted, disabled}: LiveViewPermissionRowProps) {
  const trackClick = useClickTracking({screen: 'inspectionStrategy', camera})
  const [dialog, setDialog] = useState<'turnOff' | 'password'>()
  const [isHelpOpen, setHelpOpen] = useState(false)
  const permission = useInspectionSwitch(camera, 'liveViewAccess', {loaded, failedKey})
  const startRequest = useFocusedRaceGuard()

  // While a dialog is open, the switch already shows the value that the user is about to confirm.
  let isShownOn = permission.on
  if (dialog === 'turnOff') isShownOn = false
  if (dialog === 'password') isShownOn = true

  async function press() {
    trackClick('vScreenAuthorizationSetting')
    if (isShownOn) {
      setDialog('turnOff')
      return
    }
    const isWanted = startRequest()
    try {
      const needsPassword = await isEncrypted()
      // The user may have left while the switch still showed as off, so leave it off.
      if (!isWanted()) return
      if (needsPassword) setDialog('password')
      else await permission.change(true)
    } catch (failure) {
      reportError(failure)
      showFailure(failure, t(failedKey))
    }
  }
  async function turnOff() {
    setDialog(undefined)
    const isSaved = await permission.change(false)
    if (isSaved) setTimeout(() => toast.info(t('switch.screen.premission.success')), TOAST_DELAY_MS)
  }
  async function turnOnAfterPassword() {
    setDialog(undefined)
    const isSaved = await permission.change(true)
    // Copies the values of all inspection switches to the store, where `change` has only set its own.
    if (isSaved) fetchGetDevSwitchInfo({deviceList: [camera]}, {quiet: true}).catch(reportError)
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
          onPress: () => setHelpOpen(true),
        }}
        onPress={() => void press()}
      />
      <ConfirmModal
        visible={dialog === 'turnOff'}
        title={title}
        content={t('switch.screen.premission.tip')}
        cancelText={t('button.cancel')}
        conFirmText={t('button.ok')}
        cancel_id="inspectionStrategy_premissionCancel_82cd27"
        confirm_id="inspectionStrategy_premissionCancel_806787"
        onCancel={() => setDialog(undefined)}
        onConfrim={() => void turnOff()}
      />
      <DevicePasswordDialog
        visible={dialog === 'password'}
        deviceId={camera.deviceId}
        onCancel={() => setDialog(undefined)}
        onConfirm={() => void turnOnAfterPassword()}
      />
      <InspectionChecksSheet visible={isHelpOpen} onClose={() => setHelpOpen(false)} />
    </>
  )
}
