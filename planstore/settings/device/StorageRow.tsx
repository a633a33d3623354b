import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {DialogModal} from '../../common/dialogs/DialogModal'
import {MVSwitchItem} from '../rows/MVSwitchItem'
import {TurnOffStorageDialog} from './TurnOffStorageDialog'

interface StorageRowProps {
  on: boolean
  disabled: boolean
  isBusy: boolean
  /** Checks whether the camera uses up a SIM card's mobile data. */
  usesMobileData(): Promise<boolean>
  endsDetection: boolean
  /** Resolves to whether the change was saved, or to undefined if another one is still being saved. */
  set(on: boolean, failedKey?: string): Promise<boolean | undefined>
}

/** Switch for cloud storage. Turning it off asks for confirmation, with a warning about the consequences. */
export function StorageRow({on, disabled, isBusy, usesMobileData, endsDetection, set}: StorageRowProps) {
  /** State of the dialog that confirms turning off. Undefined while it's closed. */
  const [turnOffDialog, setTurnOffDialog] = useState<'asking' | 'saving' | 'failed'>()
  const [isMobileDataWarningOpen, setMobileDataWarningOpen] = useState(false)
  // The switch already shows as off while the user is asked and the change is being saved. If saving fails, it turns on
  // again and the dialog stays open.
  const isTurningOff = turnOffDialog === 'asking' || turnOffDialog === 'saving'

  async function turnOn() {
    const isSaved = await set(true, 'switch.status.failure')
    if (isSaved) toast.info(t('switch.status.success'))
  }
  async function turnOff() {
    setTurnOffDialog('saving')
    const isSaved = await set(false)
    setTurnOffDialog(isSaved ? undefined : 'failed')
    if (isSaved) toast.info(t('switch.cloud.status.success'))
  }
  async function press() {
    if (on) setTurnOffDialog('asking')
    else if (await usesMobileData()) setMobileDataWarningOpen(true)
    else await turnOn()
  }
  return (
    <>
      <MVSwitchItem
        gray={disabled}
        iconNode="setting_icon_cloudstorage1"
        mainTitle={t('switch.storageSwitch')}
        subTitle={t('switch.cloud.tip')}
        value={on && !isTurningOff}
        busy={isBusy}
        testID="setting-cloud"
        elementId="vipStrategySetting_cloudStorage_ebecb6"
        onPress={() => void press()}
      />
      <TurnOffStorageDialog
        visible={turnOffDialog !== undefined}
        endsDetection={endsDetection}
        isBusy={turnOffDialog === 'saving'}
        onCancel={() => setTurnOffDialog(undefined)}
        onConfirm={() => void turnOff()}
      />
      <DialogModal
        isVisible={isMobileDataWarningOpen}
        title={t('commont.tip.text')}
        content={t('4ROzovevivezare.alert.selectDevice')}
        cancelText={t('button.cancel')}
        confirmText={t('button.ok')}
        elementId="vipStrategySetting"
        onConfirm={() => void turnOn()}
        onClose={() => setMobileDataWarningOpen(false)}
      />
    </>
  )
}
